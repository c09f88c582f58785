import {useHistory} from '@library/shared/search';
import {useRef, useState} from 'react';
import {Keyboard} from 'react-native';
import {colors} from 'vantel';
import {caseEvents} from '../../analytics/caseEvents';
import {caseSearches} from './searchHistory';

/** The search of one page of the library, with the earlier searches. */
export function useCaseSearch() {
  const [{keyword, revision}, setSearched] = useState({keyword: '', revision: 0});
  const typed = useRef('');
  const [isTyping, setTyping] = useState(false);
  const searches = useHistory(caseSearches);

  const take = (text: string) => {
    typed.current = text;
    setSearched(before => ({keyword: text, revision: before.revision + 1}));
  };
  const leaveField = () => {
    Keyboard.dismiss();
    setTyping(false);
  };
  const search = (wanted: string) => {
    const text = wanted.replace(/\u200B/g, '').trim();
    leaveField();
    take(text);
    if (text) void caseSearches.add(text);
  };

  return {
    keyword,
    search,
    /** Makes the typed text the keyword, even if the user hasn't started the search. */
    takeTyped: () => take(typed.current),
    /** Props of the search field. */
    field: {
      text: keyword,
      revision,
      placeholder: '请输入广告案例关键词',
      placeholderTextColor: colors.grey_9,
      onTyped: (text: string) => void (typed.current = text),
      onFocus: () => setTyping(true),
      onBlur: () => setTyping(false),
      onSearch: search,
    },
    /** Props of `CaseHistory`. */
    history: {
      isOpen: isTyping,
      searches,
      onClose: leaveField,
      onChosen(text: string) {
        caseEvents.collectChangeCaseHubListSearch(text);
        search(text);
      },
    },
  };
}
