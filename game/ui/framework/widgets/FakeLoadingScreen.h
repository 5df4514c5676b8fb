#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Slider;

// Covers a short piece of work with a bar that climbs, where the player would otherwise see a frozen frame.
class FakeLoadingScreen : public AAutoOpenWindow {
 public:
  Ref<Slider> progressBar;
  FIELDS(FakeLoadingScreen, AAutoOpenWindow, progressBar)

  // The bar climbs to "beginFakeWorkProgress", jumps by "realWorkProgres" when the work is done, and climbs to its end.
  void Initialize(std::function<void()> work, float minimumDuration, float beginFakeWorkProgress, float realWorkProgres,
                  std::function<void()> onCompleted = {});

  void OnCreated() override;

 private:
  Routine RunCourse();
  Tween Climb(float from, float to, float shareOfDuration);

  std::function<void()> action, onCompleted;
  float minimumDuration = 0, beginFakeWorkProgress = 0, realWorkProgres = 0;
};
