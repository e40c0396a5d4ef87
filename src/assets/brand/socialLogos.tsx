import Svg, { Circle, Path } from 'react-native-svg';

const box = { width: 24, height: 24, viewBox: '0 0 24 24' };

export const FacebookLogo = () => (
  <Svg {...box}>
    <Circle cx={12} cy={12} r={12} fill="#0866FF" />
    <Path
      d="M10.1 23.9v-8.4h-3V12h3V9.4c0-3 1.8-4.7 4.6-4.7 1.3 0 2.6.2 2.6.2v3h-1.5c-1.5 0-1.9.9-1.9 1.9V12h3.3l-.5 3.5h-2.8v8.4a12 12 0 0 1-3.8 0Z"
      fill="white"
    />
  </Svg>
);

export const GoogleLogo = () => (
  <Svg {...box} fill="none" strokeWidth={4.2}>
    <Path d="M18.2 5.6A8.9 8.9 0 0 0 4.1 7.9" stroke="#EA4335" />
    <Path d="M4.1 7.9a8.9 8.9 0 0 0 0 8.2" stroke="#FBBC05" />
    <Path d="M4.1 16.1a8.9 8.9 0 0 0 13.6 2.7" stroke="#34A853" />
    <Path d="M17.7 18.8a8.9 8.9 0 0 0 3.2-6.7H12" stroke="#4285F4" />
  </Svg>
);

export const AppleLogo = () => (
  <Svg {...box}>
    <Path
      d="M18.5 12.7c0-2.7 2.2-4 2.3-4.1-1.3-1.8-3.2-2.1-3.9-2.1-1.7-.2-3.2 1-4.1 1-.8 0-2.1-1-3.5-.9-1.8 0-3.5 1-4.4 2.6-1.9 3.3-.5 8.1 1.4 10.7.9 1.3 2 2.8 3.4 2.7 1.3-.1 1.8-.9 3.5-.9 1.6 0 2.1.9 3.5.9s2.4-1.3 3.2-2.6c1.1-1.5 1.5-3 1.5-3s-2.9-1.1-2.9-4.3ZM15.8 4.8c.8-.9 1.3-2.2 1.1-3.4-1.1 0-2.4.7-3.1 1.6-.7.8-1.3 2.1-1.1 3.3 1.2.1 2.4-.6 3.1-1.5Z"
      fill="black"
    />
  </Svg>
);
