import { testRoutes } from './testPhone';

testRoutes('ios');
