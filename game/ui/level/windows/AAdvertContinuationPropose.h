#pragma once
#include "game/ui/level/windows/AContinuationPropose.h"

// An offer to go on that an advert can pay for.
class AAdvertContinuationPropose : public AContinuationPropose {
 public:
  Ref<Button> applyByAd;
  FIELDS(AAdvertContinuationPropose, AContinuationPropose, applyByAd)

  virtual void WatchAd() = 0;

  void OnCreated() override;

 protected:
  void InternalBack() override;

  static bool IsAdvertReady();
  void ShowAdvert(Action reward);  // the window takes no touch meanwhile

  bool isWatching = false;

 private:
  void RewarderAdLoadedHandler() { SetupButtons(); }
};
