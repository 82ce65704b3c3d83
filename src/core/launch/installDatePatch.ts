import { patchDate } from '@/state/launch/patchDate';

patchDate();
