import { testRoutes } from './testPhone';

testRoutes('android');
