import { timeLeft } from '#/core/dates/timeLeft';
