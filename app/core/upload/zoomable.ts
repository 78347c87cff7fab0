/**
 * What needs the large package for gestures. It loads as one: what several lazy modules share would have to be
 * there before any page opens.
 */
export { cropPicture } from './CropView'
export { PictureViewer } from './PictureViewer'
