import {createRoot} from 'react-dom/client';
import {Gallery} from './Gallery';
import {sections} from './sections';

// The address has the gallery's choices: `?only=Calendar&case=range&now=2024-05-15&theme=blue&kit=2`. The server sets
// the time.
const {searchParams} = new URL(location.href);
const section = sections.find(({name}) => name === searchParams.get('only'));
const cases = await section?.load();

createRoot(document.getElementById('app') as Element).render(
  <Gallery
    only={section?.name}
    cases={cases}
    case={searchParams.get('case')}
    theme={searchParams.get('theme')}
    kit={searchParams.get('kit') === '2' ? 2 : 1}
  />,
);
