import { prepare } from './page.mjs';
import { createPhone, median, passGuest, withApp } from './shoppers.mjs';
