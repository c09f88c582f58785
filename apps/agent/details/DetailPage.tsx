import {Container} from '@library/components';
import type {Id} from '@library/core/id';
import {LoadState} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';

export type DetailPageProps = {
  title: string;
  /** The id of the page's customer, account or plan, which a link may lack. */
  id: Id | undefined;
  children: ReactNode;
};

/** The frame of a page about one customer, account or plan. */
export function DetailPage({title, id, children}: DetailPageProps) {
  const looks = useTheme(pageLooks);
  return (
    <Container title={title}>
      <LoadState isEmpty={!id}>
        <ScrollView contentContainerStyle={looks.page}>{children}</ScrollView>
      </LoadState>
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({page: {padding: theme.padding_md, gap: theme.padding_md}});
