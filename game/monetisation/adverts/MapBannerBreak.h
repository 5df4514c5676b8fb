#pragma once

// Takes the map's banner away for something that needs the whole screen, and brings it back if it was there.
class MapBannerBreak {
 public:
  void Begin();
  void End();

 private:
  bool bannerWasShown = false;
};
