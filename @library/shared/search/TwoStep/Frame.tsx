import {Container} from '@library/components';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {SearchHead, type SearchHeadProps} from '../SearchHead';
import {slimHead} from './looks';

type FrameProps = SearchHeadProps & {routeName: string; children: ReactNode};

/** The frame of both pages, so that only the part below the search field seems to change. */
export const Frame = ({routeName, children, ...head}: FrameProps) => (
  <Container routeName={routeName} style={useTheme(frameLooks).page} useSafeFooter={false}>
    <SearchHead {...slimHead} {...head} />
    {children}
  </Container>
);

const frameLooks = (theme: Theme) => StyleSheet.create({page: {backgroundColor: theme.color_bg_white}});
