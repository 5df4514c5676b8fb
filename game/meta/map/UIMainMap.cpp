/*
 * Runs the controls over the map: every frame it sets the scroll controls by the camera's place,
 * and it handles the back key and the bonus window. Two curtains hide changes of the map. Events
 * of a season load drop and lift the first; a bundle that is ready drops the second, and its
 * installation lifts it. IsScroll on the camera marks a glide in progress and isMapBlockInput
 * holds input back, so code that sets either must see that it is cleared again.
 */
#include "game/meta/map/UIMainMap.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/economy/offers/IngameProposalManager.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/controls/ScrollMapControl.h"
#include "game/meta/map/markers/MainMapMarker.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/WindowName.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/input/Input.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::UI {
namespace {
MainMapCameraController& MapCamera() { return *MainMapCameraController::instance; }
bool IsMapBlocked() { return InputManager::Instance().isMapBlockInput; }

// While the map tutorial shows, the block stays, whoever asks to lift it.
void UnblockMap() {
  if (!TutorialManager::Instance().isShowMapTutorial) InputManager::Instance().isMapBlockInput = false;
}

// Starts from the alpha that the curtain has, so one that is half dark is done sooner. At speed 2
// a clear curtain takes just under half a second; the last step from 0.95 is a jump to exactly 1.
Routine Darken(Ref<Image> curtain, float speed) {
  curtain->object.SetActive(true);
  while (curtain->color.a < 0.95f) {
    curtain->color.a += speed * Time::frame;
    co_await NextFrame();
  }
  curtain->color.a = 1;
}

// Leaves the object active even when it is clear, so the caller has to switch it off.
Routine Lighten(Ref<Image> curtain) {
  while (curtain->color.a > 0.05f) {
    curtain->color.a -= 2 * Time::frame;
    co_await NextFrame();
  }
  curtain->color.a = 0;
}

// The last level must be within the allowed count before its result is looked up, and it needs a
// result above 0. The bundle of the next island is asked about last, once all else holds.
bool IsNextIslandOpen() {
  const MainMapController& map = *MainMapController::instance;
  const Global::DataManager& progress = *Global::DataManager::instance;
  int lastLevel = map.CurrentIsland()->GetAbsoluteLastLevelIndex();
  return map.NextSeasonAvailable && lastLevel < progress.allowedLevelCount &&
         progress.GetLevelStatistics(lastLevel) > 0 &&
         AssetBundleManager::Instance().IsSeasonLoaded(map.CurrentIsland()->GetRelatedIslandWithThis());
}
}  // namespace

void UIMainMap::OnEnabled() {
  EventManager::mapSeasonLoadStart.Add(this, &UIMainMap::CloseSeasonCurtain);
  EventManager::mapSeasonLoaded.Add(this, &UIMainMap::OpenSeasonCurtain);
  AssetBundleManager::onBundleReadyForUpdate.Add(this, &UIMainMap::BundleReadyForInstall);
  AssetBundleManager::onBundleUpdated.Add(this, &UIMainMap::BundleInstalled);
  EventManager::facebookLogin.Add(this, &UIMainMap::OnFacebookConnected);
}

void UIMainMap::OnDisabled() {
  delayTween.Kill();
  // The stored count is capped at 2, the value of maxFingerShowCounter.
  Saved::SetInt(FingerKey(), std::min(fingerShowCounter, maxFingerShowCounter));
  EventManager::mapSeasonLoadStart.Remove(this, &UIMainMap::CloseSeasonCurtain);
  EventManager::mapSeasonLoaded.Remove(this, &UIMainMap::OpenSeasonCurtain);
  AssetBundleManager::onBundleReadyForUpdate.Remove(this, &UIMainMap::BundleReadyForInstall);
  AssetBundleManager::onBundleUpdated.Remove(this, &UIMainMap::BundleInstalled);
  EventManager::facebookLogin.Remove(this, &UIMainMap::OnFacebookConnected);
}

// The bundle's name is part of the key, so a bundle of another name starts its own count.
std::string UIMainMap::FingerKey() { return Format("{0}FingarDownloadNew", AssetBundleManager::GetBundleName()); }

void UIMainMap::OnStart() {
  leftScroll->DeactivateNextSeasonButton();
  rightScroll->DeactivateNextSeasonButton();
  seasonLoading->object.SetActive(false);
  bundleLoading->object.SetActive(false);
  // A first value from progress: level 65 gives block 2. CheckMapState below replaces it if the
  // map already has an island.
  bonusBlockStep = Global::DataManager::instance->LastOpenedLevel / 30;
  InputManager::Instance().isMapBlockInput = false;
  if (arrowNewEpisodes) arrowNewEpisodes->SetActive(false);
  fingerShowCounter = Saved::GetInt(FingerKey());
  if (txtComingSoon) txtComingSoon->SetActive(true);
  CheckMapState();
  auto store = IAPStoreManager::instance;
  if (store && store->bonusIAP->CanShopOpenedWindow())
    WindowManager::CreateOrEnqueueWindow(WindowHandler::BonusIAPOpenedWindow.AsBase());
}

void UIMainMap::CheckMapState() {
  leftScroll->SetControlState(true);
  rightScroll->SetControlState(true);
  RecheckBonusLevelAtSeasonEnter();
}

void UIMainMap::RecheckBonusLevelAtSeasonEnter() {
  // Without a current island the block stays as it was. Otherwise it becomes the island's first
  // one: number 2 in its company gives block 6.
  if (Ref<MapIslandData> island = MainMapController::instance->CurrentIsland())
    bonusBlockStep = island->GetNumberInCompany() * 3;
}

// Both tests share one border, half an episode before a block begins. With episodes 10 wide a
// block is 30, so block 0 gives way to 1 when the left edge passes 25, and 1 to 0 when it falls
// below 25. A call moves by one block at most, so a long jump needs several calls to catch up.
bool UIMainMap::CheckCameraPositionForBonus() {
  if (lastPanelRenderer && lastPanelRenderer->IsSeen()) return false;
  float left = transform.Position().x - Camera::Main()->View().width / 2;
  float episode = MainMapController::instance->ContainerSize().x, block = 3 * episode;
  int before = bonusBlockStep;
  if (left > block * static_cast<float>(bonusBlockStep + 1) - episode / 2)
    bonusBlockStep++;
  else if (left < block * static_cast<float>(bonusBlockStep) - episode / 2 && bonusBlockStep > 0)
    bonusBlockStep--;
  return bonusBlockStep != before;
}

void UIMainMap::OnFrame() {
  // Runs even while something loads, so the controls follow the camera at all times; the bonus
  // window and the back key below have to wait.
  CheckCameraPosSeasons();
  if (bundleLoadingInProgress || LoadingScreen::instance->IsLoading()) return;
  if (IsBonusWindowDue()) OnButtonClickOpenBonusLevelWindow();
  if (!Input::BackDown()) return;
  // A back press during a window's motion or over a modal window is left alone here, so it does
  // not also leave the map.
  if (WindowManager::Utility::IsAnyWindowInMotion() || WindowManager::Utility::IsAnyModalWindowActive()) return;
  SoundsManager::ReleaseAllSounds();
  ClickSoundPlay();
  OnButtonClickMainMenu();
}

// A side's control goes near its end of the strip, unless the way leads on to another island.
void UIMainMap::CheckCameraPosSeasons() {
  constexpr float nearEnd = 2;
  float x = MapCamera().transform.Position().x;
  // With a right bound of 100 the end begins beyond 98. The next island is asked about only there,
  // as the && on the next line stops short elsewhere.
  bool isAtEnd = x > MapCamera().BoundMaxX() - nearEnd;
  bool leadsOn = isAtEnd && IsNextIslandOpen();
  leadsOn ? rightScroll->ActivateNextSeasonButton() : rightScroll->DeactivateNextSeasonButton();
  rightScroll->SetControlState(!isAtEnd || leadsOn);
  leftScroll->SetControlState(x >= MapCamera().BoundMinX() + nearEnd);
}

// forceShowBonusWindow is cleared when the window is opened, so one request opens it once. Until
// the other conditions hold the request stays pending and is tried again each frame.
bool UIMainMap::IsBonusWindowDue() const {
  return forceShowBonusWindow && MainMapController::instance->CurrentCompany() == IslandCompany::Default &&
         amountWindowOpen() == 0 && !IngameProposalManager::NoadsOfferReadyToShow() &&
         !TutorialManager::Instance().IsActivTutorial(TutorialType::TutorialMapOwlTable);
}

// Buttons

void UIMainMap::OnButtonClickMainMenu() {
  // With no marker, or with it in view, the press leaves the map. Otherwise it only brings the
  // camera to the marker, and a further press leaves.
  Ref<MainMapMarker> marker = MainMapController::instance->LastOpenedLevelMarker();
  if (!marker) return UIBase::OnButtonClickMainMenu();
  Vector3 place = marker->transform.Position();
  if (Camera::Main()->View().Contains(Vector2{place.x, place.y})) return UIBase::OnButtonClickMainMenu();
  ClickSoundPlay();
  MapCamera().MoveTo(place.x);
}

void UIMainMap::OnButtonClickShare() {
  if (IsMapBlocked()) return;
  // Drops the hiding still due from an earlier press, which would otherwise cut the new two
  // seconds short.
  watermarkTween.Kill();
  if (shareWatermark) {
    shareWatermark->SetActive(true);
    watermarkTween = CallAfter(2, Clock::Game, this, [this] { shareWatermark->SetActive(false); });
  }
  UIBase::OnButtonClickShare();
}

void UIMainMap::OnButtonClickOpenBonusLevelWindow() {
  ClickSoundPlay();
  LoadWindow(ToText(WindowName::BonusLevels));
  forceShowBonusWindow = false;
}

// The first callback blocks the map's input and the last one, UnblockMap, frees it; they belong
// together, or the map would stay blocked.
void UIMainMap::OnButtonClickLoadLevel() {
  LoadWindow(
      ToText(WindowName::LoadDLC), [](Ref<SceneObject>) { InputManager::Instance().isMapBlockInput = true; }, false,
      UnblockMap);
}

void UIMainMap::LoadNextSeason() {
  if (!MapCamera().IsScroll) MainMapController::instance->LoadNextSeasonInner();
}

void UIMainMap::OnFacebookConnected() {
  if (facebookButtonBackground) facebookButtonBackground->SetActive(false);
}

// Scrolling

void UIMainMap::MoveCamera(float distance) {
  // IsScroll serves as a lock: a press during a glide is dropped, not queued. DisableButtons sets
  // up the release.
  if (IsMapBlocked() || MapCamera().IsScroll) return;
  DisableButtons();
  MapCamera().IsScroll = true;
  MapCamera().MoveToPosition(MapCamera().transform.Position().x + distance, 0, durationMoveCame);
  ClickSoundPlay();
}

void UIMainMap::MoveCameraFar(float distance) {
  // Wants exactly one touch, so a second finger on the screen stops the far jump.
  if (Input::Touches().size() == 1) MoveCamera(distance);
}

void UIMainMap::DisableButtons() {
  delayTween.Kill();
  // Waits as long as the glide lasts and then lifts the lock. SetCamStartPos comes first, while
  // IsScroll still keeps new moves out.
  delayTween = CallAfter(durationMoveCame, Clock::Real, this, [] {
    MapCamera().SetCamStartPos();
    MapCamera().IsScroll = false;
  });
}

void UIMainMap::OnPointerDown() {
  if (!MapCamera().IsScroll) MapCamera().IsPointerOverUI = true;
}

void UIMainMap::OnPointerUp() { MapCamera().IsPointerOverUI = false; }

void UIMainMap::SetScrollState(bool isLeftState) {
  leftScroll->object.SetActive(isLeftState);
  rightScroll->object.SetActive(!isLeftState);
}

void UIMainMap::SetActiveScrollButton() {
  leftScroll->object.SetActive(true);
  rightScroll->object.SetActive(true);
}

// Curtains

void UIMainMap::CloseSeasonCurtain() {
  // The load may begin in the middle of a glide or while an arrow is held, so both flags are
  // cleared here.
  MapCamera().IsScroll = MapCamera().IsPointerOverUI = false;
  seasonFade = StartRoutine(Darken(seasonLoading, 2));
}

void UIMainMap::OpenSeasonCurtain() {
  // The darkening may still be running; left alone, it would raise the alpha while Lighten lowers
  // it.
  seasonFade.Stop();
  StartRoutine(UncoverSeason());
}

Routine UIMainMap::UncoverSeason() {
  // The controls are set anew before the curtain lightens, so the change is not seen. Input is
  // freed last, when the curtain is off.
  CheckMapState();
  co_await Lighten(seasonLoading);
  co_await RealSeconds(0.5f);
  seasonLoading->object.SetActive(false);
  co_await RealSeconds(0.1f);
  UnblockMap();
}

void UIMainMap::BundleReadyForInstall() {
  // Set before the first wait, so the back key and the bonus window rest at once, though the
  // curtain falls later. BundleInstalled relies on it, too.
  bundleLoadingInProgress = true;
  StartRoutine(CoverForBundle());
}

// Waits in turn for the glide to end, for the season curtain to go and for open windows to close.
// Permission is given last, behind a dark curtain, so the map is not seen while the bundle is put
// in.
Routine UIMainMap::CoverForBundle() {
  co_await While([] { return MapCamera().IsScroll; });
  co_await While([this] { return seasonLoading->object.ActiveSelf(); });
  if (amountWindowOpen() > 0) {
    HideAllWindows();
    co_await Seconds(0.5f);
  }
  InputManager::Instance().isMapBlockInput = true;
  co_await Darken(bundleLoading, 3);
  co_await RealSeconds(0.5f);
  AssetBundleManager::Instance().MapPermissionGranted();
}

void UIMainMap::BundleInstalled() {
  // An update that BundleReadyForInstall did not announce has no curtain to lift.
  if (bundleLoadingInProgress) StartRoutine(UncoverBundle());
}

Routine UIMainMap::UncoverBundle() {
  co_await RealSeconds(0.5f);
  CheckMapState();
  co_await RealSeconds(0.5f);
  co_await Lighten(bundleLoading);
  co_await RealSeconds(0.1f);
  bundleLoading->object.SetActive(false);
  UnblockMap();
  // Falls last, so OnFrame takes up the back key and the bonus window only when the map is free
  // again.
  bundleLoadingInProgress = false;
}

}  // namespace Logic::UI
