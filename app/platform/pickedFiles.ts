import { Directory, Paths } from 'expo-file-system'

let areOldFilesDeleted = false

/**
 * Deletes the copies of photos and videos that users have picked in earlier runs of the app. The file picker creates
 * these copies and never deletes them: they would fill the phone. Call this before each pick. Only the first call does
 * something, as files picked since the start may still be shown or uploaded.
 */
export function deleteOldPickedFiles() {
  if (areOldFilesDeleted) return
  areOldFilesDeleted = true
  try {
    const folder = new Directory(Paths.cache, 'ImagePicker')
    if (folder.exists) folder.delete()
  } catch (error) {
    console.warn(error)
  }
}
