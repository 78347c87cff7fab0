/**
 * All components that need the large gesture library. Load them with `import('./gestureViews')`, to keep the library
 * out of the startup bundle. If they were lazy-loaded separately, it would end up in that bundle, because they share
 * it.
 */
export { cropPicture } from './CropView'
export { PictureViewer } from './PictureViewer'
