import {StyleSheet} from 'react-native';
import {Icon} from 'vantel';
import {MapCircle, MapMarker, MapView} from '.';

const office = {latitude: 39.9179307, longitude: 116.4033725};

export const withMarkerAndCircle = () => (
  <MapView
    style={styles.map}
    coordinate={office}
    maxZoomLevel={30}
    showsScale
    showsLocationButton
    showsZoomControls
  >
    <MapMarker
      coordinate={office}
      title="请选择拜访地址"
      icon={() => <Icon name="location-filled" />}
      active
    />
    <MapCircle
      coordinate={office}
      radius={500}
      fillColor="#3189FF1F"
      strokeColor="#3189FF3D"
      strokeWidth={1}
    />
  </MapView>
);

const styles = StyleSheet.create({map: {height: 300}});
