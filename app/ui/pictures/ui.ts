// A door of its own: gestures and the animation library stay out of what home loads.
export { useZoom } from './useZoom';
