module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest runs no module loader of its own that could wait for a part of the app.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
