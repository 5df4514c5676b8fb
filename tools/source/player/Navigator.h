#pragma once
#include "tools/source/player/Hands.h"
#include "tools/source/player/Road.h"

namespace AutoPlay {

// Finds the way from wherever the game stands to a level or to the shop. It takes what is free, and turns down all that
// costs jewels, money or an advert.
class Navigator {
 public:
  explicit Navigator(Hands& hands) : hands(hands) {}

  void EnterLevel(Road road, int number);  // from 1
  void EnterShop();
  void EnterSiege();  // the castle's endless mode, for its tickets
  // From a level that is over or given up, through all its windows, to the screen that follows.
  void LeaveLevel();
  // Until no advert, window or loading screen covers the scene.
  void ClearView();
  // One touch for whatever covers the scene. False when nothing does.
  bool AnswerWindow();

  static bool IsInLevel();

 private:
  // A window on the way is answered, unless it is the gate: that is left to the step.
  void Walk(const std::string& goal, const std::function<bool()>& hasArrived, const std::function<void()>& step,
            std::string_view gate = {});
  void StepToSiege();
  void StepToLevel(Road road, int number);
  void StepToShop();
  void StepOutOfLevel();

  Hands& hands;
  int unanswered = 0;    // looks at a window that had no button to press
  int looksAtCover = 0;  // of a scene that does not come
};

}  // namespace AutoPlay
