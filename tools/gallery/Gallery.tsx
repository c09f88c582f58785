import {navigationReducers} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {Provider as StoreProvider} from 'react-redux';
import {useCallback, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Portal, Text, View} from '../../vantel';
import type {Case} from './case';
import {KitContext, kits, type KitVersion} from './kits';
import {type CaseFile, sections} from './sections';

export type GalleryChoice = {
  /** The name of the section that is shown, whose cases are `cases`. Without it the gallery lists all sections. */
  only?: string | null;
  cases?: CaseFile;
  case?: string | null;
  theme?: string | null;
  kit?: KitVersion;
};

const textOf = (value: unknown): string => {
  if (typeof value === 'function') return 'a function';
  return JSON.stringify(value, (_, item) => (typeof item === 'bigint' ? String(item) : item)) ?? 'undefined';
};

function LiveCase({id, name, Case}: {id: string; name: string; Case: Case}) {
  const [calls, setCalls] = useState<readonly string[]>([]);
  const log = useCallback((event: string, ...values: unknown[]) => {
    setCalls(old => [...old, [event, ...values.map(textOf)].join(' ')]);
  }, []);
  return (
    <View style={styles.case} testID={id}>
      {name !== 'states' && <Text style={styles.caseName}>{name}</Text>}
      <Case log={log} />
      {calls.length > 0 && (
        <Text style={styles.log} testID={`log-${name}`}>{`${calls.at(-1)} · ${calls.length}`}</Text>
      )}
    </View>
  );
}

type SectionProps = {name: string; cases: CaseFile; chosen?: string | null};

const SectionView = ({name, cases, chosen}: SectionProps) => (
  <View testID={`gallery-${name}`}>
    <Text style={styles.heading} accessibilityRole="header">
      {name}
    </Text>
    {Object.entries(cases)
      .filter(([one]) => !chosen || one === chosen)
      .map(([one, Case]) => (
        <LiveCase key={one} id={`${name}-${one}`} name={one} Case={Case} />
      ))}
  </View>
);

const Contents = () => (
  <View style={styles.contents}>
    {sections.map(({name, isKit}) => (
      <View key={name} style={styles.link}>
        <a href={`?only=${name}`}>{name}</a>
        {isKit && <a href={`?only=${name}&kit=2`}>II</a>}
      </View>
    ))}
  </View>
);

/** The host's navigation store: some components ask it whether their page is in front. */
const host = storeFactory(navigationReducers);

/** Draws cases on a phone with a header and a footer, which overlays may cover. */
export function Gallery({only, cases, case: chosen, theme, kit = 1}: GalleryChoice) {
  const {Provider} = kits[kit];
  return (
    <KitContext value={kits[kit]}>
      <View style={styles.phone}>
        <StoreProvider store={host} context={context}>
          <Provider theme={theme ?? undefined}>
            <View style={styles.bar}>
              <Text>{`${only ?? 'Components'} ${kit === 2 ? 'II' : ''}`}</Text>
            </View>
            <View style={styles.body}>
              <Portal.Root name="below-header">
                <ScrollView contentContainerStyle={only && chosen ? styles.alone : undefined}>
                  {only && cases ? <SectionView name={only} cases={cases} chosen={chosen} /> : <Contents />}
                </ScrollView>
              </Portal.Root>
            </View>
            <View style={styles.bar}>
              <Text>footer</Text>
            </View>
          </Provider>
        </StoreProvider>
      </View>
    </KitContext>
  );
}

const styles = StyleSheet.create({
  phone: {
    width: '100%',
    maxWidth: 393,
    height: '100%',
    maxHeight: 852,
    marginHorizontal: 'auto',
    overflow: 'hidden',
  },
  bar: {height: 48, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF'},
  body: {flex: 1, backgroundColor: '#F5F5F5'},
  alone: {flexGrow: 1},
  contents: {paddingHorizontal: 16, paddingVertical: 8},
  link: {flexDirection: 'row', gap: 16, paddingVertical: 8},
  heading: {paddingHorizontal: 16, paddingTop: 28, paddingBottom: 4, fontSize: 18, fontWeight: '600'},
  case: {margin: 8, padding: 8, backgroundColor: '#FFFFFF', borderRadius: 8},
  caseName: {marginBottom: 6, fontSize: 12, color: '#96959D'},
  log: {marginTop: 6, fontSize: 12, color: '#4C2FFB'},
});
