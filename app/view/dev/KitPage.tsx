/*
 * Lets a developer pick a section by name and shows it below a row of buttons. The name comes from
 * the `section` parameter at first and from the buttons afterwards, and is looked up in two
 * tables. The table that holds it decides whether the section is wrapped in a scroll view. Only
 * the chosen section is mounted, so its state is lost on switching to another.
 */
import { type ComponentType, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { TextButton } from '@/components/ui/TextButton'
import { usePageNavigation } from '@/core/page/usePageNavigation'
import { Container } from '@/core/style/Container'
import { common } from '@/core/style/common'
import { BarsSection } from './BarsSection'
import { ButtonsSection } from './ButtonsSection'
import { CommentSection } from './CommentSection'
import { ContentSection } from './ContentSection'
import { CoursesSection } from './CoursesSection'
import { DialogSection } from './DialogSection'
import { FormSection } from './FormSection'
import { HtmlSection } from './HtmlSection'
import { ListSection } from './ListSection'
import { MaterialsSection } from './MaterialsSection'
import { PicturesSection } from './PicturesSection'
import { PostSection } from './PostSection'
import { StyleSection } from './StyleSection'
import { TitlesSection } from './TitlesSection'
import { VideoSection } from './VideoSection'
import { WallSection } from './WallSection'

/**
 * A key is at once the value of the `section` parameter and the text of the button. It must not
 * occur in `sectionsWithList` too: the two would merge into one button, and the section with the
 * list would win.
 */
const sections: Record<string, ComponentType> = {
  bars: BarsSection,
  titles: TitlesSection,
  buttons: ButtonsSection,
  pictures: PicturesSection,
  style: StyleSection,
  dialogs: DialogSection,
  forms: FormSection,
  post: PostSection,
  content: ContentSection,
  html: HtmlSection,
  materials: MaterialsSection,
  video: VideoSection,
  courses: CoursesSection,
}

/** Sections that contain a list of their own, and must not be inside another scroll view. */
const sectionsWithList: Record<string, ComponentType> = {
  list: ListSection,
  comments: CommentSection,
  wall: WallSection,
}

/**
 * Shows most UI components in their different states. This page exists only in development builds, at `/dev`.
 * `/dev?section=forms` opens it at that section.
 */
export function KitPage() {
  const { getParam } = usePageNavigation()
  // The parameter only sets the initial state, with `bars` when it is absent. Pressing a button
  // changes the state and leaves the parameter as it was. The name has to be a key of one of the
  // two tables.
  const [chosen, setChosen] = useState(getParam('section') ?? 'bars')
  // Capitalised because JSX takes a lowercase tag for a built-in element. For a known name exactly
  // one of `Section` and `List` is defined: `comments` gives only `List`, which is rendered
  // without the ScrollView, while `forms` gives only `Section`.
  const Section = sections[chosen]
  const List = sectionsWithList[chosen]
  return (
    <Container style={styles.page}>
      <NavBar title="Kit" left={{ type: 'back' }} />
      <View style={styles.sections}>
        {Object.keys({ ...sections, ...sectionsWithList }).map((name) => (
          <TextButton key={name} title={name} highlight={name === chosen} onPress={() => setChosen(name)} />
        ))}
      </View>
      {List ? (
        <List />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <Section />
        </ScrollView>
      )}
    </Container>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: common.color.backgroundColor },
  sections: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 10 },
  content: { paddingBottom: 40 },
})
