/*
 * Shows a page with a search field, a map and a list of places from which one can be chosen. The
 * centre is either given by the caller or found from the phone; until it is found, the search
 * field and the map are already there and a loading or failure state takes the list's place.
 * Submitting a keyword prepares a new search, whose pages the list then loads through `fetchPage`,
 * which also keeps the total above the list up to date. A pressed place passes through `accept`
 * before it is handed over and the page is left.
 */
import {type Coordinate, MapCircle, MapMarker, MapView, type Place} from '@library/common/location';
import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import {latest} from '@library/core/latest';
import {type PositionRequest, tellRefused, usePosition} from '@library/shared/location';
import {LoadState} from '@library/shared/ui';
import {
  Fragment,
  type ReactElement,
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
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
import {
  type FoundPlaces,
  type PlacePageRequest,
  type PlacePosition,
  type PlaceSearch,
  searchAround,
} from './searchAround';

export type PlaceList = {
  /**
   * A custom list should load through this function, as it also sets the total and tells of
   * failures.
   */
  fetchPage: (request: PlacePageRequest) => Promise<FoundPlaces>;
  /**
   * Draws the standard row, with its distance limit and the handling of a choice already attached.
   */
  renderPlace: (place: Place) => ReactElement;
};

export type PlacePickerProps = {
  title: string;
  /** Metres around the user within which places are searched; 0 searches everywhere. */
  radius: number;
  /** Metres beyond which a place is shown but can't be chosen. */
  limit?: number;
  /** The point around which places are searched, if not the phone's position. */
  center?: Coordinate;
  /** Options for finding the phone's position. */
  request?: PositionRequest;
  /** The picture on the map that marks the user's position. */
  userPicture?: string;
  /** Prepares a search, and gives the function that loads its pages. */
  prepareSearch?: (search: PlaceSearch) => (request: PlacePageRequest) => Promise<FoundPlaces>;
  /** Whether the user may choose the place. Tells him itself if he may not. */
  accept?: (place: Place, position: PlacePosition) => boolean | Promise<boolean>;
  /** Replaces the kit's list. It is built anew for each search. */
  renderList?: (list: PlaceList) => ReactNode;
  /**
   * Called before `leave`, and only once `accept` has agreed.
   */
  onChosen: (place: Place) => void;
  /** Closes the page. Called after a choice, too. */
  leave: () => void;
};

/** A page for choosing a place nearby. */
export function PlacePicker({title, center, request, ...places}: PlacePickerProps) {
  // The header's back button calls the same `leave` as a finished choice does.
  const looks = useTheme(pageLooks);
  const headerProps: HeaderProps = {title, leftNode: [{iconType: 'left', handler: places.leave}]};
  return (
    <Container style={looks.page} useHeader headerProps={headerProps}>
      {center ? (
        <Places {...places} position={center} />
      ) : (
        <Located request={request}>
          {(position, waiting) => <Places {...places} position={position} waiting={waiting} />}
        </Located>
      )}
    </Container>
  );
}

/**
 * Used for the map while the position is unknown. It is one shared object, so rendering again
 * while waiting doesn't change `position` and prepare no new search.
 */
const NOWHERE: PlacePosition = {latitude: 0, longitude: 0};

type LocatedProps = {
  request: PositionRequest | undefined;
  children: (position: PlacePosition, waiting?: ReactNode) => ReactNode;
};

/**
 * Finds the phone's position and hands it to `children`, together with something to show in place
 * of the list as long as there is none.
 */
function Located({request, children}: LocatedProps) {
  const looks = useTheme(pageLooks);
  const position = usePosition(request);
  const hasFailed = position.phase === 'failed';
  const reason = hasFailed ? position.reason : undefined;
  // `tellRefused` goes first, and the general toast appears only if it returns a falsy value. A
  // retry that fails again passes through the loading phase, so the effect runs once more and the
  // user is told again.
  useEffect(() => {
    if (hasFailed && !tellRefused(reason)) Toast.info('获取位置信息失败，请返回重试！');
  }, [hasFailed, reason]);
  // Both returns call the same `children` at the same spot in the tree, so React keeps the state
  // of `Places` when the position arrives. A keyword submitted while waiting is thus used by the
  // first search.
  if (position.phase === 'ready') return children(position.data);
  return children(
    NOWHERE,
    <LoadState
      isLoading={!hasFailed}
      loadingText="正在加载..."
      hasFailed={hasFailed}
      failedText="获取位置信息失败"
      style={looks.state}
      onRetry={position.again}
    />,
  );
}

const Nothing = () => null;

/**
 * Defined outside the component so that the default keeps its identity; otherwise the memoized
 * search would be prepared anew on each render.
 */
const searchMap = (search: PlaceSearch) => (request: PlacePageRequest) => searchAround(search, request);

type PlacesProps = Omit<PlacePickerProps, 'title' | 'center' | 'request'> & {
  position: PlacePosition;
  /** Stands in the place of the list until there is a position. */
  waiting?: ReactNode;
};

/**
 * `limit` falls back to `radius`: with a radius of 500, places beyond 500 metres can't be chosen,
 * and with 0 both the search and the choice are unlimited.
 */
function Places({
  position,
  waiting,
  radius,
  limit = radius,
  userPicture = userInstance.getUserAvatar(),
  prepareSearch = searchMap,
  accept = () => true,
  renderList,
  onChosen,
  leave,
}: PlacesProps) {
  const looks = useTheme(pageLooks);
  // Follows each keystroke, while `keyword` changes only on submit, so typing alone starts no
  // search.
  const [typed, setTyped] = useState('');
  const [keyword, setKeyword] = useState('');
  // Counts the submitted searches. It is the key of a custom list, so that submitting the same
  // keyword twice still builds the list anew.
  const [searches, setSearches] = useState(0);
  /** Missing until the present search has an answer. */
  const [total, setTotal] = useState<number>();
  // `latest` is passed, not called: React runs it once for the first render, and the same tracker
  // serves all requests of this page.
  const [requests] = useState(latest);
  const list = useRef<RefreshListHandle>(null);

  // True until a place is chosen or the page closes, so that `onChosen` is called once at most.
  const isOpen = useRef(false);
  // Set inside the effect, not just as a starting value, so the flag becomes true again if React
  // runs the effect a second time.
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  async function choose(place: Place) {
    // `accept` may take a while, so the flag is read after the wait: by then the page may have
    // closed or another press may have been accepted.
    if (!(await accept(place, position)) || !isOpen.current) return;
    isOpen.current = false;
    onChosen(place);
    leave();
  }

  // Keeps the same function until the picture changes, so the map marker isn't given a new icon on
  // each render.
  const drawUser = useCallback(
    () => <Avatar size="xs" source={{uri: userPicture}} style={marker} />,
    [userPicture],
  );
  // The dependencies are compared by identity. A caller who passes a new `center` object or an
  // inline `prepareSearch` on each render causes a new preparation each time.
  const search = useMemo(
    () => prepareSearch({keyword, position, radius}),
    [prepareSearch, keyword, position, radius],
  );
  // Loads a page for either kind of list. An outdated answer is still returned to its caller, but
  // it changes neither the total nor shows a toast.
  async function fetchPage(request: PlacePageRequest) {
    // Has to be taken before the wait, since it marks this request as the newest one.
    const isLatest = requests.start();
    try {
      const found = await search(request);
      if (isLatest()) setTotal(found.total);
      return found;
    } catch (error) {
      if (isLatest()) Toast.error('请求数据失败');
      // Thrown on so that the list learns of the failure, too, and can show it.
      throw error;
    }
  }
  const renderPlace = (place: Place) => (
    <PlaceRow place={place} position={position} limit={limit} onPress={choose} />
  );

  // Whatever `waiting` holds takes precedence over both lists, so no page is fetched before there
  // is a position. The circle is left out when the radius is 0.
  return (
    <>
      <Search
        value={typed}
        onChange={setTyped}
        onSubmit={text => {
          // Stored even while waiting for a position, so that the keyword isn't lost.
          setKeyword(text);
          // Without a position there is nothing to search around.
          if (waiting) return;
          // Clears the old number at once: if a search that found 12 places is followed by one
          // that fails, the heading reads "全部" without a count.
          setTotal(undefined);
          setSearches(count => count + 1);
          // Reaches only the kit's list. With `renderList` the ref is empty, and the changed key
          // does the work.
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
      <View style={looks.total}>
        <Icon name="location" size={16} color={looks.icon.color} />
        <Text style={looks.totalText}>{total === undefined ? '全部' : `全部（${total}）`}</Text>
      </View>
      {waiting ??
        (renderList ? (
          <Fragment key={searches}>{renderList({fetchPage, renderPlace})}</Fragment>
        ) : (
          <RefreshList<Place>
            ref={list}
            pagination={{initialPage: 1, initialLimit: 20}}
            onFetch={fetchPage}
            Separator={Nothing}
            keyExtractor={({name, latitude}, at) => `${at} ${name} ${latitude}`}
            renderItem={renderPlace}
          />
        ))}
    </>
  );
}

const marker = {width: 28, height: 28, borderRadius: 14};

/**
 * Kept as a function of the theme, so the page's colours and spacing follow the theme in use.
 */
const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    search: {marginHorizontal: theme.padding_md},
    map: {height: 200},
    total: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_xxs,
      height: 49,
      paddingHorizontal: theme.padding_md,
      borderBottomWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    totalText: {
      fontSize: theme.font_size_h5,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_content,
    },
    icon: {color: theme.color_text_placeholder},
    state: {flex: 1},
  });
