import {GeoManager, MapCircle, MapMarker, MapView, type Place} from '@library/common/location';
import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import {useRouteParams} from '@library/core/navigation';
import {useEffect, useMemo, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {
  Avatar,
  type HeaderProps,
  Icon,
  RefreshList,
  type RefreshListHandle,
  Search,
  Text,
  type Theme,
  Toast,
  useTheme,
  View,
} from 'vantel';
import {PlaceRow} from './PlaceRow';
import {createPlaceSearch, type UserPosition} from './placeSearch';
import {usePlaceChoice} from './usePlaceChoice';

const HOME_CITY = '北京';
const UNKNOWN: UserPosition = {latitude: 0, longitude: 0, city: HOME_CITY};

function useUserPosition(): UserPosition {
  const [position, setPosition] = useState(UNKNOWN);
  useEffect(() => {
    let isGone = false;
    GeoManager.fetchLocation(({data}) => {
      if (isGone) return;
      if (!data?.longitude) Toast.info('获取位置信息失败，请返回重试！');
      else setPosition({latitude: data.latitude, longitude: data.longitude, city: data.city || HOME_CITY});
    });
    return () => {
      isGone = true;
    };
  }, []);
  return position;
}

// Back to the app that opened the page.
const header: HeaderProps = {
  title: '选择地址',
  leftNode: [{iconType: 'left', handler: () => appEventBus.appNavigateBack(-1)}],
};

const Nothing = () => null;

const drawUser = () => <Avatar size="xs" source={{uri: userInstance.getUserAvatar()}} />;

export function MapPOIPage() {
  const looks = useTheme(pageLooks);
  const {confirm, ...params} = useRouteParams<'ostrel_app', 'OstrelMapPOI'>();
  // A link brings it as a text.
  const radius = Number(params.radius) || 0;
  const position = useUserPosition();
  const choose = usePlaceChoice({radius, position, confirm});
  const [typed, setTyped] = useState('');
  const [keyword, setKeyword] = useState('');
  const [total, setTotal] = useState(0);
  const [requests] = useState(latest);
  const list = useRef<RefreshListHandle>(null);

  const search = useMemo(() => createPlaceSearch({keyword, position, radius}), [keyword, position, radius]);
  async function fetchPage(request: {page: number; limit: number}) {
    const isLatest = requests.start();
    try {
      const found = await search(request);
      if (isLatest()) setTotal(found.total);
      return found;
    } catch (error) {
      if (isLatest()) Toast.error('请求数据失败');
      throw error;
    }
  }

  return (
    <Container style={looks.page} useHeader headerProps={header}>
      <Search
        value={typed}
        onChange={setTyped}
        onSubmit={text => {
          setKeyword(text);
          list.current?.onManualRefresh();
        }}
        containerStyle={looks.search}
        showSearchIcon
        placeholder="请输入查询地标关键字"
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        blurOnSubmit
      />
      <MapView
        style={looks.map}
        mapType="standard"
        zoomLevel={14.5}
        maxZoomLevel={30}
        coordinate={position}
        showsScale
        showsLocationButton
        showsZoomControls
        showsCompass={false}
      >
        <MapMarker coordinate={position} title="请选择拜访地址" icon={drawUser} />
        {radius > 0 && (
          <MapCircle
            coordinate={position}
            radius={radius}
            fillColor="rgba(49, 137, 255, 0.12)"
            strokeColor="rgba(49, 137, 255, 0.24)"
            strokeWidth={1}
          />
        )}
      </MapView>
      <Text style={looks.total}>{`全部（${total}）`}</Text>
      {position === UNKNOWN ? (
        <View style={looks.loading}>
          <Icon name="loading" color="#4C2FFB" />
          <Text>正在加载...</Text>
        </View>
      ) : (
        <RefreshList<Place>
          ref={list}
          pagination={{initialPage: 1, initialLimit: 20}}
          onFetch={fetchPage}
          Separator={Nothing}
          // A row knows its own distance: another place needs another row.
          keyExtractor={({name, latitude}, at) => `${at} ${name} ${latitude}`}
          renderItem={place => <PlaceRow place={place} position={position} onPress={choose} />}
        />
      )}
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    search: {marginHorizontal: theme.padding_md},
    map: {height: 200},
    total: {padding: theme.padding_md, fontSize: theme.font_size_h5, color: theme.color_text_content},
    loading: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: theme.padding_sm},
  });
