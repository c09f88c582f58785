/*
 * Draws the results with a fetch whose answers the test gives by hand, and reads from the tips
 * which total is known at each moment. Pressing the filter sends a second request, and the first
 * total must be gone until that one is answered.
 */
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {useEffect, useEffectEvent, useState} from 'react';
import {Pressable, Text} from 'react-native';
import {it} from 'vitest';
import {Searched} from './Searched';
import type {FoundPage, SearchedParams} from './types';

/**
 * Reports `false` as soon as it is mounted. `Searched` holds back its first request until the
 * filter has reported something.
 */
function NearOnly({onChanged}: {onChanged: (isNear: boolean) => void}) {
  const [isNear, setNear] = useState(false);
  const tell = useEffectEvent(onChanged);
  useEffect(() => tell(isNear), [isNear]);
  return (
    <Pressable onPress={() => setNear(true)}>
      <Text>附近</Text>
    </Pressable>
  );
}

it('tells how many were found only once that is known, also with another filter', async () => {
  const answers: ((found: FoundPage) => void)[] = [];
  // `at` counts the requests in the order in which they were sent.
  const answer = (at: number, total: number) => act(async () => answers[at]?.({items: [{key: 1}], total}));
  const params: SearchedParams = {
    searchValue: '晨光',
    onSearchedFetch: () => new Promise(resolve => answers.push(resolve)),
    renderSearchedItem: () => null,
    SearchedFilter: NearOnly,
    renderTips: ({apiResponse: {total}}) => <Text>{`共${total ?? '?'}家`}</Text>,
  };
  render(
    <InHost>
      <Searched params={params} onBack={() => {}} onRefill={() => {}} />
    </InHost>,
  );
  await screen.findByText('共?家');
  await answer(0, 12);
  screen.getByText('共12家');

  await act(async () => fireEvent.click(screen.getByText('附近')));
  screen.getByText('共?家');
  await answer(1, 3);
  screen.getByText('共3家');
});
