import { HowItWorksSlider } from '../components/HowItWorksSlider';

export const VyHowItWorks = () => <HowItWorksSlider mode="howItWorks" />;
