#pragma once
#include "game/core/util/Singleton.h"

ENUM(TutorialType, None, TutorialOwlKill, TutorialMapOwlTable, TutorialPuzzleCardNeed, TutorialPuzzleGameplay,
     TutorialPuzzleComplete, TutorialSecretLevelKillEnemy)

// Least form: no finger is shown yet.
class TutorialManager : public Singleton<TutorialManager> {
  FIELDS(TutorialManager, Singleton)

 public:
  enum class ShopTutorialState { SIMPLE_FINGER = 8 };

  bool isTutorialActive = false, isOwlKillTutorial = false;
  Ref<SceneObject> finger;
  std::string nameObjectUnderFinger;
  bool IsShowTutorail() const { return false; }
  static bool IsShowingAim() { return instance && instance->IsShowTutorail(); }

  void ShowFingerAndAiming() {}
  void DestroyFingerAndAiming() {}
  void ShowFinger(float /*x*/, float /*y*/, ShopTutorialState, float /*scale*/, Ref<SceneObject> /*tutPanel*/,
                  float /*delay*/, float /*rotation*/, const std::string& /*layerName*/) {}
  void SetFingerParameters(Ref<Transform> /*parent*/, float /*scale*/) {}
  void TutorialRequest(const std::string& /*key*/) {}
  void TutorialClicked(const std::string& /*key*/, bool /*fingerShowed*/) {}
  void ShowBonusLevelTutorial(const std::vector<Ref<SceneObject>>& /*buttons*/) {}
  void HideBonusLevelFinger() {}
  void ShowTutorial(TutorialType) {}
  void HideAimingHelper() {}
  void HideFinger() {}
  void DisableFinger() {}
};
