// Loaded with the first map.
import 'leaflet/dist/leaflet.css';

export * from 'leaflet/dist/leaflet-src.esm.js';
