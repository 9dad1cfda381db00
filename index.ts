import 'expo';
import { startApp } from '@/platform/start';
import { AppEntry } from '@/app/AppEntry';

// The name under which the phones' native side starts the script.
startApp('ruvoapp', AppEntry);
