/*
 * Moves the map's camera along the strip of episodes, by finger, by timed move or by tween, and
 * holds it between two bounds. OnFrame advances the timed move and tells drags from taps;
 * OnLateFrame then follows the finger or glides on, and clamps the result. CheckMapState has to
 * come after the strip is spawned, because bounds and starting place are taken from
 * MainMapController's sizes and markers. Half a second after the bounds are set, the tutorial
 * finger may point at a marker or a present.
 */
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/bonus/UIBonusLevelsWindow.h"

#include <numbers>

#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/map/GameEventMainMapController.h"
#include "game/meta/progression/event/presents/PresentBoxOnMap.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/storage/Saved.h"

using Logic::Global::GameEvents::GameEventsManager;

namespace {
constexpr float speedMoving = 15.5f;  // how closely it follows a finger

bool IsEventMap() { return GameEventsManager::MainModel() && IsActiveScene(GameEventsManager::MainModel()->mapScene); }
}  // namespace

void MainMapCameraController::OnCreated() {
  if (!instance) instance = this;
  mainCamera = Get<Camera>();
}

void MainMapCameraController::OnDisabled() {
  Saved::SetFloat("MainMapSavedPositionCamera", X());
  // Also stops the delayed call, which could otherwise bring the finger up on a map that is
  // closed.
  CLearTutorialFinger();
  FirstScrollActive = false;
}

float MainMapCameraController::X() const { return transform.Position().x; }

void MainMapCameraController::SetX(float x) {
  Vector3 place = transform.Position();
  transform.SetPosition({x, place.y, place.z});
}

void MainMapCameraController::CheckMapState(std::optional<float> overridePosition) {
  CalculateEpisodeBounds();
  // The override comes second because CalculateEpisodeBounds has itself just moved the camera to a
  // level. It is then clamped to the new bounds.
  if (overridePosition) {
    SetX(*overridePosition);
    CheckBounds();
  }
  ResetCameraStats();
}

void MainMapCameraController::CalculateEpisodeBounds() {
  const MainMapController& map = *MainMapController::instance;
  aspect = mainCamera->Aspect();
  float half = mainCamera->size * aspect;
  // Episodes are placed by their middles, the first at x = 0. With a container 20 wide and half a
  // view of 8, the camera stops at 8 - 10 = -2, where the view's left edge meets -10.
  boundMinX = half - map.ContainerSize().x / 2;
  // Two episodes of 20 and the closing one make a map of 60: the camera stops at 60 - 28 = 32, and
  // the view ends at 40, the middle of the closing episode.
  boundMaxX = map.MapSize().x - (half + map.ContainerSize().x);
  SetX(map.LevelMarkers().empty() ? boundMinX : map.LevelMarkers()[LevelToShow()]->Position().x);
  // Bounds may be worked out again within the half second, so the earlier call is dropped and the
  // finger comes up once.
  delayTween.Kill();
  delayTween = CallAfter(0.5f, Clock::Real, this, [this] { SetTutorialFinger(); });
}

// Before a burning block of the event, the player is shown where it all ends.
int MainMapCameraController::LevelToShow() const {
  int level = GetLastOpenedLevelAtMap();
  if (!IsEventMap()) return level;
  auto levels = GameEventsManager::LevelsScenariosModel();
  // The level after counts too, so the end is already shown when the next step would enter the
  // block.
  if (!levels->IsLevelIsCombustible(level) && !levels->IsLevelIsCombustible(level + 1)) return level;
  // There may be fewer markers than levels: 30 levels and 20 markers give index 19.
  return std::min<int>(levels->AmountLevels(), MainMapController::instance->LevelMarkers().size()) - 1;
}

int MainMapCameraController::GetLastOpenedLevelAtMap() const {
  const MainMapController& map = *MainMapController::instance;
  int level = Logic::Global::DataManager::instance->LastOpenedLevel;
  if (IsEventMap())
    level = GameEventsManager::LevelsModel()->LastOpenedLevel();
  else if (map.CurrentCompany() == IslandCompany::Tank)
    level = Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel()->LastOpenedLevel();
  else if (Ref<MapIslandData> before = map.CurrentIsland()->relatedFromIsland)
    level -= before->GetAbsoluteLastLevelIndex();
  // A level beyond the strip gets the last marker: 45 on a strip of 30 gives 29. Without markers
  // the result is 0, which is no valid index, so callers test for an empty strip first.
  return std::max(0, std::min(level, static_cast<int>(map.LevelMarkers().size()) - 1));
}

void MainMapCameraController::CheckBounds() {
  // The target is clamped as well, or a timed move would go on pulling towards a place outside
  // bounds that have changed.
  posMoveTo.x = InBounds(posMoveTo.x);
  SetX(InBounds(X()));
}

// Moves that are asked for

void MainMapCameraController::MoveToPosition(float x, float y, float t) {
  // Only sets the move up; OnFrame carries it out. The start is read after the clamp, so it lies
  // within the bounds. A time of 0 is allowed and jumps to the target in one step.
  CheckBounds();
  moveTimer = 0;
  moveDuration = t;
  posMoveFrom = transform.Position();
  posMoveTo = {InBounds(x), y, posMoveFrom.z};
}

void MainMapCameraController::MoveTo(float x) {
  // Ends the glide and the timed move, which would pull against the tween.
  isDrag = IsScroll = isInertial = false;
  moveDuration = -1;
  autoMover.Kill();
  autoMover = MoveXTo(transform, InBounds(x), 0.2f).Clock(Clock::Real).Ease(Ease::InOutQuad);
}

void MainMapCameraController::Translate(float speed, Vector2 direction) {
  Vector2 step = direction * (speed * Time::frame);
  // Not clamped here; the next OnLateFrame brings the camera back within bounds.
  transform.SetPosition(transform.Position() + transform.DirectionToWorld({step.x, step.y, 0}));
}

void MainMapCameraController::OnFrame() {
  // While a tween from MoveTo runs, the timed move, the detection of drags and the release of
  // IsScroll all wait.
  if (autoMover.IsActive()) return;
  if (moveDuration >= 0) AdvanceTimedMove();
  DetectDrag();
  Ref<TutorialManager> hints = TutorialManager::instance;
  if (UIBase::amountWindowOpen() > 0 && !UIBonusLevelsWindow::windowOpened && hints && hints->IsFingerExist())
    hints->HideFinger();
  // Reaching either end gives up IsScroll, which lets Drag work again.
  if (X() <= boundMinX || X() >= boundMaxX) IsScroll = false;
}

void MainMapCameraController::AdvanceTimedMove() {
  moveTimer = std::min(moveTimer + Time::frame, moveDuration);
  // Starts and ends gently: a quarter of the time gives a share of about 0.15, half of it 0.5. A
  // duration of 0 takes the whole way at once and avoids dividing by zero.
  float share = moveDuration > 0 ? (1 - std::cos(std::numbers::pi_v<float> * moveTimer / moveDuration)) / 2 : 1;
  transform.SetPosition(posMoveFrom + (posMoveTo - posMoveFrom) * share);
  if (moveTimer >= moveDuration) moveDuration = -1;
}

// The finger

// By its whole way, however slowly it goes: the map and the marker under the finger go along, so that its end looks
// like a tap. The latest finger counts, as for taps.
void MainMapCameraController::DetectDrag() {
  // With no finger down, isDrag keeps its value, so whoever handles the release can still tell a
  // drag from a tap.
  if (Input::Touches().empty()) return;
  const Touch& touch = Input::Touches().back();
  // A new press number means a new finger. The exchange stores it in the same step, so this block
  // runs once for each press.
  if (std::exchange(watchedPress, touch.press) != touch.press) {
    pressedAt = touch.position;
    isDrag = false;
    // Asked only when the finger comes down: a press that began on a button leaves the map still
    // even after it slides off.
    beganOnInterface = InputManager::IsPointerOverUIElement();
  }
  // Once set, it stays for this press, even if the finger returns to where it began.
  if (Distance(touch.position, pressedAt) > Touchables::dragThreshold) isDrag = true;
}

void MainMapCameraController::OnLateFrame() {
  // A window may change its shape, and what is to be played would lie beyond the old bounds.
  if (aspect > 0 && aspect != mainCamera->Aspect()) CalculateEpisodeBounds();
  // If input is blocked or Drag returns early, isFollowing stays false, and the next follow begins
  // with a new anchor.
  wasFollowing = std::exchange(isFollowing, false);
  if (!InputManager::Instance().isMapBlockInput) Drag();
  CheckBounds();
}

void MainMapCameraController::Drag() {
  // Leaving here skips Glide too, so a glide pauses with its speed kept.
  if (WindowManager::Utility::IsAnyModalWindowActive() || IsPointerOverUI || beganOnInterface || IsScroll) return;
  bool isOneFinger = Input::Touches().size() == 1;
  isFollowing = isOneFinger && Input::PointerHeld();
  // A finger may begin to drag without having just come down, as when the second of two is lifted.
  // It then needs a new anchor too, or the map would jump.
  if (isFollowing && (Input::PointerDown() || !wasFollowing)) {
    SetCamStartPos();
    isInertial = false;
  } else if (isFollowing) {
    FollowPointer();
  } else if (Input::PointerReleased()) {
    isInertial = true;
  }
  Glide();
}

void MainMapCameraController::FollowPointer() {
  // The anchor is a point in the world. As the camera moves, the finger's own world point comes
  // back to it and the way shrinks to nothing.
  Vector2 way = PointerInWorld() - startPosition;
  // At 60 frames a second the factor is 15.5. At 10 it is 1 / 0.1 = 10, so that one frame of
  // gliding covers no more than the way itself.
  velocity = way * std::min(speedMoving, 1 / Time::frame);  // a hitch may hold the whole flick
  // Covers about 0.26 of the gap in a frame at 60 a second; the limit of 1 keeps a long frame from
  // overshooting.
  MoveWithLayers(Lerp(X(), InBounds(X() - way.x), std::min(speedMoving * Time::frame, 1.0f)));
}

void MainMapCameraController::Glide() {
  if (!isInertial) {
    time = 0;
    return;
  }
  MoveWithLayers(InBounds(X() - velocity.x * Time::frame));
  // The brake grows with the time glided, and after one second the factor is 0. isInertial may
  // stay set after that, with no speed left.
  velocity = velocity * (1 - std::min(time, 1.0f));
  time += Time::frame;
}

void MainMapCameraController::MoveWithLayers(float x) {
  // Must come before SetX, as the step is measured from the old place.
  ParallaxEffect(x - X());
  SetX(x);
}

// Layers with a positive rate go partly along with the camera and seem far off; negative ones rush
// past and seem near. A step of 2 shifts background by 0.3 and foreground2 by -0.7.
void MainMapCameraController::ParallaxEffect(float delta) {
  auto shift = [=](Transform& layer, float rate) { layer.SetPosition(layer.Position() + Vector3{rate * delta, 0, 0}); };
  shift(*background, 0.15f);
  shift(*middleground1, 0.175f);
  shift(*foreground1, -0.25f);
  shift(*foreground2, -0.35f);
}

Vector2 MainMapCameraController::PointerInWorld() const {
  Vector3 point = mainCamera->ScreenToWorld(Input::Pointer());
  return {point.x, point.y};
}

void MainMapCameraController::SetCamStartPos() { startPosition = PointerInWorld(); }

void MainMapCameraController::ResetCameraStats() {
  startPosition = {X(), transform.Position().y};
  velocity = {};
}

void MainMapCameraController::SetTutorialFinger() {
  PointAtMarker();
  PointAtPresent();
}

void MainMapCameraController::PointAtMarker() {
  const MainMapController& map = *MainMapController::instance;
  if (map.CurrentIsland() != MapIslandContainer::Instance().summer || Saved::Has("MapMarkerClicked")) return;
  if (map.LevelMarkers().empty()) return;
  TutorialManager::Instance().ShowFinger(map.LevelMarkers()[GetLastOpenedLevelAtMap()],
                                         TutorialManager::ShopTutorialState::MAP_MARKER, fingerScale, nullptr,
                                         "Default");
}

// At the event's first present, once it is won.
void MainMapCameraController::PointAtPresent() {
  using namespace Logic::Global::GameEvents;
  auto map = RefAs<GameEventMainMapController>(MainMapController::instance);
  // The first test also covers maps that are not the event's, where the cast yields null.
  if (!map || Saved::Has("EventOnPresentClicked") || UIBase::amountWindowOpen() > 0) return;
  if (GameEventsManager::instance->presentsModel->GetPresentStatus(0) != PresentStatus::Available) return;
  auto episodes = map->AllSpawnedEpisodes();
  if (episodes.empty() || episodes.front()->listOfPresents.empty()) return;

  Vector3 place = episodes.front()->listOfPresents.front()->transform.Position();
  TutorialManager::Instance().ShowFinger(place.x, place.y + 0.5f, TutorialManager::ShopTutorialState::MAP_EVENT_PRESENT,
                                         fingerScale, nullptr, 3, 0, "UI");
  // Brings the present into view. Only x is clamped by the move; the height goes to 0 as given.
  MoveToPosition(place.x, 0, 0.1f);
}

void MainMapCameraController::CLearTutorialFinger() {
  if (TutorialManager::instance) TutorialManager::instance->HideFinger();
  delayTween.Kill();
}
