/*
 * Puts ZoomableImage into the slot that KvImage keeps for its zooming viewer, on import.
 */
import { zoomViewer } from '../../app/ui/pictures/KvImage';
import { ZoomableImage } from '../../app/ui/pictures/ZoomableImage';

zoomViewer.fill(ZoomableImage);
