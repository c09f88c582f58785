import {officePosition} from '../world/places';

type Coords = Pick<GeolocationCoordinates, 'latitude' | 'longitude' | 'accuracy'>;

/** Runs in the app's page: the phone that a computer shows is at the company, once its user allows to ask for that. */
function moveHere(coords: Coords) {
  if (window === top) return;
  const {getCurrentPosition} = Geolocation.prototype;
  Geolocation.prototype.getCurrentPosition = function ask(found, failed) {
    const tell = () => found({coords, timestamp: Date.now()} as GeolocationPosition);
    const fail = (error: GeolocationPositionError) => (error.code === 1 ? failed?.(error) : tell());
    // Computers may not know where they are.
    getCurrentPosition.call(this, tell, fail, {maximumAge: Infinity, timeout: 500});
  };
  Geolocation.prototype.watchPosition = function watch(found, failed) {
    this.getCurrentPosition(found, failed);
    return 0;
  };
}

export const companyPlace = `<script>(${moveHere})(${JSON.stringify({...officePosition, accuracy: 10})})</script>`;
