#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/time/Tween.h"

class Image;
class LevelScene_ProjectileControlSlot;
class LevelScene_ShieldControlSlot;
class LevelScene_TowerSpecialControlSlot;

namespace UICanvas::Window {

class UIDonationPanel;
class UISkills;

// What the displays of the campaign and of the endless mode share: the controls and their hints, the shade of a boss's
// entrance, and the texts that pop up.
class ALevelDisplay : public UIBase {
 public:
  Ref<LevelScene_ShieldControlSlot> shieldButton;
  Ref<LevelScene_ProjectileControlSlot> projectileSlot;
  Ref<LevelScene_TowerSpecialControlSlot> towerSpecialWeaponSlot;
  Ref<UISkills> skillButton;
  std::vector<Ref<LevelScene_ProjectileControlSlot>> projectileControlSlots;
  Ref<SceneObject> tutorialPanel;
  Ref<Image> bossFade, tallBossFade, wormBossFade;
  Ref<SceneObject> blockInputPanel;
  Ref<SceneObject> popupTextStartWinLevel;  // a text that plays "StartDay", "StartBonusDay" or "Win"
  FIELDS(ALevelDisplay, UIBase, shieldButton, projectileSlot, towerSpecialWeaponSlot, skillButton,
         projectileControlSlots, tutorialPanel, bossFade, tallBossFade, wormBossFade, blockInputPanel,
         popupTextStartWinLevel)

  bool isEndgame = false;  // the window of the end has been asked for
  bool isPlayerKilled = false, isPlayerWin = false;

  virtual void MultiKill(int number);
  virtual void ButtonClickName(std::string buttonName);

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void SetCanvasEnabled(bool on);
  void SetPopupText(const std::string& text);
  void PlayPopup(const std::string& state);
  void OpenDonationPanel();    // in place of the display
  static bool CloseArmoury();  // false when it is not open
  // A finger points at the first control that the player has not used yet.
  Routine ShowControlTutorial();

  Ref<UIDonationPanel> donationWindow;
  Tween BossFadeTween;
  RoutineHandle tutorialsShow;
  std::string multiKillPopupText;  // until it is shown

 private:
  Routine ShowMultiKill();
  Ref<Image> FadeOfBoss(int kind) const;
  void ShowBossFade(int kind);
  void HideBossFade(int kind);

  Routine PointAtForcedSlot();
  Routine KeepFingerAboveNight();
  void PointAtSkills();
  void ShowTutorialPanel();
  void HideTutorialPanel();

  Tween tutorialPanelFade;
};

}  // namespace UICanvas::Window
