#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/widgets/handlers/Destinations.h"
#include "runtime/time/Tween.h"

class Image;
class Renderer;
namespace UI::Map {
class ScrollMapControl;
}

namespace Logic::UI {

// The buttons over a map, and the curtains behind which its island changes.
class UIMainMap : public UIBase, public MapArrival {
 public:
  Ref<SceneObject> shareWatermark, txtComingSoon, arrowNewEpisodes, facebookButtonBackground;
  Ref<::UI::Map::ScrollMapControl> leftScroll, rightScroll;
  Ref<Renderer> lastPanelRenderer;
  Ref<Image> seasonLoading, bundleLoading;
  FIELDS(UIMainMap, UIBase, shareWatermark, txtComingSoon, arrowNewEpisodes, facebookButtonBackground, leftScroll,
         rightScroll, lastPanelRenderer, seasonLoading, bundleLoading)

  void OnButtonClickMainMenu() override;  // first to the level that is to be played, then away
  void OnButtonClickShare() override;
  void OnButtonClickOpenBonusLevelWindow();
  void OnButtonClickLoadLevel();
  void OnButtonClickMoveRight() { MoveCamera(distanceToMove); }
  void OnButtonClickMoveLeft() { MoveCamera(-distanceToMove); }
  void OnButtonClickMoveRightDouble() { MoveCameraFar(distanceToMoveDounble); }
  void OnButtonClickMoveLeftDouble() { MoveCameraFar(-distanceToMoveDounble); }
  void LoadNextSeason();
  void OnPointerDown();  // a finger that holds an arrow must not drag the map, too
  void OnPointerUp();
  OPERATIONS(UIBase, OnButtonClickOpenBonusLevelWindow, OnButtonClickLoadLevel, LoadNextSeason, OnPointerDown,
             OnPointerUp)

  void SetScrollState(bool isLeftState);  // only that side's control
  void SetActiveScrollButton();           // both again
  void CheckMapState();
  // Whether the view has come to another block of three bonus levels.
  bool CheckCameraPositionForBonus();

  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  static constexpr float distanceToMove = 15, distanceToMoveDounble = 50, durationMoveCame = 1;
  static constexpr int maxFingerShowCounter = 2;

  static std::string FingerKey();
  void CheckCameraPosSeasons();
  void RecheckBonusLevelAtSeasonEnter();
  bool IsBonusWindowDue() const;
  void MoveCamera(float distance);
  void MoveCameraFar(float distance);
  void DisableButtons();
  void OnFacebookConnected();
  void CloseSeasonCurtain();
  void OpenSeasonCurtain();
  void BundleReadyForInstall();
  void BundleInstalled();
  Routine UncoverSeason();
  Routine CoverForBundle();
  Routine UncoverBundle();

  Tween delayTween, watermarkTween;
  RoutineHandle seasonFade;
  bool bundleLoadingInProgress = false;
  int fingerShowCounter = 0;  // how often a finger has pointed at what can be downloaded
  int bonusBlockStep = 0;     // the block of three bonus levels that is in view
};

}  // namespace Logic::UI
