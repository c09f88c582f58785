import {LinearGradient} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import {ObrelCarousel} from '@library/components/obrel';
import {asyncLoadComponent, type ComponentMap, isLoaded, PageRouteEnum} from '@library/core/embedManager';
import {ComingPage} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {safeTop} from '@platform/screen/safeArea';
import {useSyncExternalStore} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Avatar, colors, Text, type Theme, useFailedLoad, useTheme, View} from 'vantel';
import {FavoriteEntries} from './FavoriteEntries';
import {MarketingService} from './MarketingService';
import {favoritesOfUser, hasBusinessCard, MarketingToolsKey, panelsOfUser} from './panels';
import {PartnerPage} from './PartnerPage';
import {QuickOperation} from './QuickOperation';

const Banner = () => <ObrelCarousel style={styles.banner} />;

const ownPanels: ComponentMap = {MarketingService, QuickOperation, Banner};

/** The host's panels and, if the user may see it, the business card that another app lends. Missing until that has loaded. */
function usePanels(): ComponentMap | undefined {
  const needsLent = hasBusinessCard();
  const {
    data: lent,
    isLoading,
    reload,
  } = useRequest<ComponentMap>({
    request: () => asyncLoadComponent([MarketingToolsKey], PageRouteEnum.MyPage),
    defaultData: {},
    trigger: [],
    skip: !needsLent,
  });
  // A failure of the request itself would make the other panels wait again.
  useFailedLoad(needsLent && !isLoading && !isLoaded(MarketingToolsKey), () => void reload());
  return needsLent && isLoading ? undefined : {...lent, ...ownPanels};
}

const functionsOfPage = () => userInstance.getFunctionAuthV2('me');

function StaffPage() {
  const looks = useTheme(staffLooks);
  // The user's rights may be loaded after the page.
  useSyncExternalStore(userInstance.subscribeFunctionAuth, functionsOfPage);
  const components = usePanels();
  const {employeeName, departmentName} = userInstance.getInfo();
  const avatar = userInstance.getUserAvatar();
  const favorites = favoritesOfUser();
  return (
    <Container useSafeHeader={false} useSafeFooter={false}>
      <LinearGradient
        colors={[colors.primary_2, colors.primary_1, colors.background]}
        style={looks.background}
      />
      <View style={looks.user}>
        <Avatar key={avatar} source={{uri: avatar}} />
        <View style={looks.texts}>
          <Text style={looks.name}>{employeeName}</Text>
          <Text style={looks.department} numberOfLines={1} ellipsizeMode="head">
            {departmentName}
          </Text>
        </View>
      </View>
      {favorites.length > 0 && <FavoriteEntries entries={favorites} />}
      <ScrollView bounces={false} contentContainerStyle={looks.panels}>
        {components ? (
          panelsOfUser().map(({code, componentName, config}) => {
            const Panel = components[componentName];
            return Panel && <Panel key={code} config={config} />;
          })
        ) : (
          <ComingPage />
        )}
      </ScrollView>
    </Container>
  );
}

export const MyPage = () => (userInstance.isPassportUser ? <PartnerPage /> : <StaffPage />);

const styles = StyleSheet.create({banner: {marginTop: 12}});

const staffLooks = (theme: Theme) =>
  StyleSheet.create({
    background: {position: 'absolute', left: 0, right: 0, top: 0, height: 208},
    user: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      paddingTop: safeTop(24),
      paddingHorizontal: theme.padding_xxl,
      paddingBottom: theme.padding_lg,
    },
    texts: {flex: 1, gap: theme.padding_xxs},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h1,
      fontWeight: theme.font_weight_medium,
    },
    department: {color: theme.color_text_content, fontSize: theme.font_size_subContent},
    panels: {paddingBottom: theme.margin_md},
  });
