import {PageLayout as HostPageLayout, type PageLayoutProps} from '@library/components/PageLayout';
import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Button, Placeholder, View} from 'vantel';
import {useCommonContext} from '../context';

/** The frame of the app's pages. If the data that all pages need couldn't be loaded, it offers to try again. */
export function PageLayout({
  hasChoices = false,
  children,
  style,
  ...frame
}: PageLayoutProps & {
  /** For forms, whose choices are part of those data: the page waits for them. */
  hasChoices?: boolean;
}) {
  const {isLoading, placeholder} = useCommonContext();
  const {placeholderTitle, placeholderCallback} = placeholder;
  return (
    <HostPageLayout useSafeFooter={false} style={[styles.page, style]} {...frame}>
      {placeholderTitle ? (
        <View style={styles.failed}>
          <Placeholder
            type="offline"
            title={placeholderTitle}
            buttonText={
              <Button
                title="重新加载"
                loading={isLoading}
                style={styles.button}
                onPress={placeholderCallback}
              />
            }
          />
        </View>
      ) : (
        <LoadState isLoading={hasChoices && isLoading}>{children}</LoadState>
      )}
    </HostPageLayout>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: 'rgba(245, 245, 245, 0.88)'},
  failed: {flex: 1},
  button: {minWidth: 128, marginTop: 28},
});
