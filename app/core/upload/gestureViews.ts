/**
 * All components that need the large gesture library. Load them with `import('./gestureViews')`, to keep the library
 * out of the startup bundle. Don't import their files one by one: the bundler moves code that several lazy-loaded files
 * share into the startup bundle.
 */
export { cropPicture } from './CropView'
export { PictureViewer } from './PictureViewer'
