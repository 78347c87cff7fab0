import { Fragment } from 'react'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

export const highlight = (text: string, keyword?: string) =>
  keyword
    ? text.split(keyword).map((piece, index) => (
        <Fragment key={index}>
          {index > 0 && <Text style={styles.keyword}>{keyword}</Text>}
          {piece}
        </Fragment>
      ))
    : text

const styles = { keyword: { color: colors.orangeA } }
