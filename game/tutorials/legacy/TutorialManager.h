#pragma once
#include "game/tutorials/legacy/TutorialType.h"
#include "game/core/util/Singleton.h"

// Least form: no finger is shown yet.
class TutorialManager : public Singleton<TutorialManager> {
  FIELDS(TutorialManager, Singleton)

 public:
  bool isTutorialActive = false;
  bool IsShowTutorail() const { return false; }
  static bool IsShowingAim() { return instance && instance->IsShowTutorail(); }

  void ShowFingerAndAiming() {}
  void DestroyFingerAndAiming() {}
  void HideFinger() {}
  void DisableFinger() {}

  INNER_ENUM(ShopTutorialState, MAP_MARKER, MAP_ISLAND)
  bool isShowMapTutorial = false;
  bool IsFingerExist() const { return false; }
  bool IsActivTutorial(TutorialType) const { return false; }
  void ShowFinger(Ref<Transform>, ShopTutorialState, float, Ref<SceneObject>, const std::string&) {}
  void TutorialClicked(ShopTutorialState, const std::string&) {}
};
