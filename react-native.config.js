// Of WatermelonDB only the observable core is used. Its own native adapter stays out of the Android build.
module.exports = { dependencies: { '@nozbe/watermelondb': { platforms: { android: null } } } };
