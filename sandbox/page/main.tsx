import { createRoot } from 'react-dom/client';
import { Page } from './Page';
import { watchOverview } from './service';

await watchOverview();
createRoot(document.getElementById('page')!).render(<Page />);
