import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type Theme, useTheme} from 'vantel';
import {SearchView, type SearchViewProps} from './SearchView';

export type SearchPageProps = Omit<SearchViewProps, 'before'> & {routeName?: string; onBack?: () => void};

/** A page of its own for a search: the way back stands beside the field. */
export function SearchPage({routeName, onBack = goBack, ...view}: SearchPageProps) {
  const looks = useTheme(pageLooks);
  return (
    <Container routeName={routeName} style={looks.page} useSafeFooter={false}>
      <SearchView
        onCancel={onBack}
        {...view}
        before={
          <Pressable accessibilityRole="button" accessibilityLabel="返回" hitSlop={8} onPress={onBack}>
            <Icon name="left" size={24} />
          </Pressable>
        }
      />
    </Container>
  );
}

const goBack = () => appEventBus.navigateBack();

const pageLooks = (theme: Theme) => StyleSheet.create({page: {backgroundColor: theme.color_bg_white}});
