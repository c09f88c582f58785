import {Loading} from '@library/shared/ui';

/** Fills its parent, with the icon in the middle. */
export const DefaultLoading = () => <Loading style={{flex: 1}} />;
