import appEventBus from '@library/core/eventBus';
import {useRef} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {Placements} from '@library/shared/cases';
import {Highlight} from '@library/shared/ui';
import type {AdCase} from '../searchApi';
import {collectSearchResultPress} from '../tracking';
import {CaseMedia, CasePictures, FirstPicture} from './media';
import {CANTLE_IMAGE_MODE} from './imageModes';

type CantleCardProps = {data: AdCase; keyword: string; index: number};

const openCase = (cantleCaseId: string) =>
  appEventBus.appNavigate({
    appKey: 'marketing_tools',
    routeName: 'CaseHubItemDetail',
    params: {cantleCaseId, isFromCode: false},
  });

function Head({data: {id, title, appName}, keyword, index}: CantleCardProps) {
  const presses = useRef(0);
  const press = () => {
    presses.current += 1;
    void collectSearchResultPress({
      searchText: keyword,
      name: id,
      channel: 'CANTLE',
      index,
      count: presses.current,
      title,
      id,
    });
    openCase(id);
  };
  return (
    <Pressable accessibilityRole="button" style={styles.head} onPress={press}>
      <Highlight text={title} word={keyword} style={styles.title} />
      {appName && appName.length > 0 && <Placements apps={appName} />}
    </Pressable>
  );
}

/** An ad case, which opens at a tap on its head only. */
export function CantleCard(props: CantleCardProps) {
  const {data} = props;
  switch (data.imageMode) {
    case CANTLE_IMAGE_MODE.small:
      return (
        <View style={[styles.card, styles.row]}>
          <View style={styles.beside}>
            <Head {...props} />
          </View>
          <FirstPicture data={data} />
        </View>
      );
    case CANTLE_IMAGE_MODE.group:
      return (
        <View style={styles.card}>
          <Head {...props} />
          <CasePictures data={data} />
        </View>
      );
    case CANTLE_IMAGE_MODE.large:
    case CANTLE_IMAGE_MODE.videoLarge:
    case CANTLE_IMAGE_MODE.videoVertical:
      return (
        <View style={styles.card}>
          <Head {...props} />
          <CaseMedia data={data} />
        </View>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  card: {gap: 12, padding: 16, backgroundColor: colors.white},
  row: {flexDirection: 'row'},
  beside: {flex: 2},
  head: {flexGrow: 1, gap: 8},
  title: {fontSize: 15, lineHeight: 22, color: colors.grey_11},
});
