import { Directory, Paths } from 'expo-file-system'

/** Folders with the picked files and with the cropped pictures. */
const FOLDERS = ['ImagePicker', 'ImageManipulator']

let areOldFilesDeleted = false

/**
 * Deletes the copies of photos and videos that users have picked in earlier runs of the app. The file picker and
 * the crop view create these copies and never delete them: they would fill the phone. Call this before each pick. Only
 * the first call does something, as files picked since the start may still be shown or uploaded.
 */
export function deleteOldPickedFiles() {
  if (areOldFilesDeleted) return
  areOldFilesDeleted = true
  for (const name of FOLDERS) {
    try {
      const folder = new Directory(Paths.cache, name)
      if (folder.exists) folder.delete()
    } catch (error) {
      console.warn(error)
    }
  }
}
