/*
 * Puts the search view into a page container. Without an `onBack` of the caller, going back is
 * asked of the app's event bus, and the cancel button does the same as the back button unless the
 * caller gives `onCancel`.
 */
import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {SearchView, type SearchViewProps} from './SearchView';

export type SearchPageProps = Omit<SearchViewProps, 'before'> & {routeName?: string};

/** A page for searching, with the back button beside the search field. */
export function SearchPage({routeName, onBack = goBack, ...view}: SearchPageProps) {
  const looks = useTheme(pageLooks);
  return (
    <Container routeName={routeName} style={looks.page} useSafeFooter={false}>
      <SearchView onCancel={onBack} {...view} onBack={onBack} />
    </Container>
  );
}

const goBack = () => appEventBus.navigateBack();

const pageLooks = (theme: Theme) => StyleSheet.create({page: {backgroundColor: theme.color_bg_white}});
