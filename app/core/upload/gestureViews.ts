/**
 * All components that need the large gesture library, to be lazy-loaded as a single module. As separate lazy modules,
 * they would move the library that they share into the startup bundle.
 */
export { cropPicture } from './CropView'
export { PictureViewer } from './PictureViewer'
