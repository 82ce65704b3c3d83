import { patchDate } from './patchDate';

patchDate();
