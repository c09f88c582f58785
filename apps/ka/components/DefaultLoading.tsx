import {Loading} from '@library/shared/ui';

/** In the middle of what it fills. */
export const DefaultLoading = () => <Loading style={{flex: 1}} />;
