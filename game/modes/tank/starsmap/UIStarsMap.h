/*
 * Declares the stars map window, whose four page buttons all lead to GoTo and whose state is the
 * page last reported by the slideshow.
 */
#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class Hashtable;
class UISwipeSlideshow;

namespace Logic::Global::GameMode::TankMode {
class UIMapStarsAchievements;

// The stars of all tank levels, page by page, and the rewards of the page in view.
class UIStarsMap : public AAutoOpenWindow {
 public:
  Ref<Button> previousPageBtn, nextPageBtn, firstPageBtn, lastPageBtn;
  std::vector<Ref<UIMapStarsAchievements>> achievements;
  FIELDS(UIStarsMap, AAutoOpenWindow, previousPageBtn, nextPageBtn, firstPageBtn, lastPageBtn, achievements)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnOpening(UIWindowManager::IWindow&);
  void OnPageChanged(const Hashtable& message);
  void RefreshRewards();
  void GoTo(int page);
  void PreviousPage() { GoTo(currentPage - 1); }
  void NextPage() { GoTo(currentPage + 1); }
  void FirstPage() { GoTo(0); }
  void LastPage();

  // Found in OnCreated; GoTo needs it, so no page can be requested before that.
  Ref<UISwipeSlideshow> slideshowComponent;
  // Pages count from zero, so the last one is maxAmountPages - 1.
  int currentPage = 0, maxAmountPages = 1;
  // Whether this window hid the banner and so owes its return.
  bool bannerWasShown = false;
};

}  // namespace Logic::Global::GameMode::TankMode
