import {render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {it} from 'vitest';
import {ClueCard} from './ClueCard';

it('shows a visitor to whom nobody has given a tag', () => {
  render(
    <Provider>
      <ClueCard
        clue={{clueId: 8001, clueName: '林晓', tags: null}}
        onPress={() => {}}
        renderActions={() => null}
      />
    </Provider>,
  );
  screen.getByText('林晓');
});
