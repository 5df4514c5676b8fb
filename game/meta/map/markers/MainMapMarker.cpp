/*
 * Builds a day's shield on the map and turns a tap on it into a level start. OnCreated reads the
 * level's data, dresses the shield, decides whether it is open and lets the next level to play
 * draw the eye. OnTap filters the tap, then either refuses it or swells the shield, and the end of
 * that tween calls OnClickPlateLevel, which selects the level and loads its scene. Progress is
 * asked by index from 0, while the shield shows levelIndex from 1.
 */
#include "game/meta/map/markers/MainMapMarker.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/markers/MainMapLevelCardMarker.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/text/TextRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr float durationTouchEffect = 0.1f, valueMoveTouchEffect = 0.1f, durationRotationEffect = 0.1f;
constexpr float rockingAngle = 10;

int StarsOfDay(int index) { return Logic::Global::DataManager::instance->GetLevelStatistics(index); }
void Drain(Renderer& renderer) { renderer.material = Content::Load<Material>("Materials/Grey"); }
}  // namespace

void MainMapMarker::OnCreated() {
  const auto& progress = *Logic::Global::DataManager::instance;
  // Markers past the allowed levels are hidden before anything else is set up, so their
  // referencedData stays null.
  if (Index() >= progress.allowedLevelCount) return object.SetActive(false);
  referencedData = InitController::GetLevelDataByIndex(Index());
  FindGlowIfNone();
  SetPlateCardMarker();
  SetBossIndicator();
  SetChestIndicator();
  CheckMarker();
  // Has to follow CheckMarker, whose isUnlocked it reads, and SetPlateCardMarker, because it
  // changes the order of the children.
  SetContents();
  // Only one marker beckons, and none does once the last allowed level has been reached: with 50
  // allowed and LastOpenedLevel 49, both sides are 50.
  if (Index() == GetLastNotPassedLevel() && progress.allowedLevelCount != progress.LastOpenedLevel + 1) Beckon();
}

// The owl may have left its perch, and then does not go with it.
void MainMapMarker::OnDestroyed() {
  if (levelCardMarker) Destroy(Ref<SceneObject>(levelCardMarker->object));
}

void MainMapMarker::FindGlowIfNone() {
  if (nameplateGlow) return;
  // Inactive objects are searched too, since a glow may be switched off. If several match, the
  // last one wins.
  for (Ref<SpriteRenderer> below : GetAllBelow<SpriteRenderer>(Inactive::Include))
    if (below->Name() == "nameplate_glow") nameplateGlow = below->object;
}

// Gives the first index without stars, whatever lies beyond it, or 0 when every allowed level has
// some.
int MainMapMarker::GetLastNotPassedLevel() {
  for (int index = 0; index < Logic::Global::DataManager::instance->allowedLevelCount; index++)
    if (StarsOfDay(index) == 0) return index;
  return 0;
}

bool MainMapMarker::HasBoss() const { return referencedData && referencedData->GetTotalBossCount() > 0; }
bool MainMapMarker::IsNight() const { return InitController::IsLevelAllowDarkMode(Index()); }

// Its look

void MainMapMarker::SetPlateCardMarker() {
  bool hasOwl = referencedData && std::ranges::count(referencedData->birdSettings.bonusInLevel, BonusType::Owl,
                                                     &BonusSettings::bonusType) > 0;
  if (!hasOwl) {
    if (levelCardMarker) levelCardMarker->object.SetActive(false);
    return;
  }
  if (!levelCardMarker)
    levelCardMarker = Copy(Content::LoadTemplate("Prefabs/MainMap/LevelCardMarker"), transform.Child(1))
                          ->Get<MainMapLevelCardMarker>();
  float x = Random::Shared().Range(-0.8f, 0.8f);
  // The perch sinks towards the sides: 1.29 high in the middle, and 1.21 at x = 0.8 or -0.8.
  levelCardMarker->transform.SetLocalPosition({x, 1.29f - 0.1f * std::fabs(x), 0});
  levelCardMarker->SetCardValue(Index(), InitController::instance->GetLevelCardCollected(Index()));
}

void MainMapMarker::SetBossIndicator() {
  bossIndicator->SetActive(HasBoss());
  nameplateBossToggle->SetButtonState(!HasBoss());
  if (nameplateGlow) nameplateGlow->SetActive(HasBoss());
}

void MainMapMarker::SetChestIndicator() {
  // HasBoss is false without referencedData, so it also guards the access after it.
  bool hasChest = HasBoss() && referencedData->LootBoxContainer.useLootBox;
  chestToggle->object.SetActive(hasChest);
  if (hasChest) chestToggle->SetButtonState(StarsOfDay(Index()) != 0);
}

void MainMapMarker::CheckMarker() {
  // Open with stars of its own or on the day before: levelIndex 5 looks at indices 4 and 3. The
  // test for 0 comes first so that index -1 is never asked for.
  isUnlocked = Index() == 0 || StarsOfDay(Index()) > 0 || StarsOfDay(Index() - 1) > 0;
  if (isUnlocked) EnableMarker();
}

void MainMapMarker::EnableMarker() {
  isTouchToActive = true;
  SetOutline();
}

void MainMapMarker::SetOutline() { nameplate0->material = Content::Load<Material>("Materials/MapNameplatesOutline"); }

void MainMapMarker::SetContents() {
  int won = StarsOfDay(Index());
  // The number moves under the shield so that it rocks and swells with it. This shifts the child
  // indices, so code that expects the shield at Child(1) must run earlier.
  transform.Child(0)->SetParent(transform.Child(1));
  if (title) title->text = std::to_string(levelIndex);
  UpdateStarsColors(won);
  if (won > 0 && IsNight()) Light(false);
  // A day with stars was already enabled by CheckMarker and needs no look at the lock.
  if (won > 0) return;
  isTouchToActive = levelIndex == 1 || isUnlocked;
  if (!isTouchToActive) ShowLocked();
}

void MainMapMarker::ShowLocked() {
  if (IsNight()) {
    Ref<Sprite> lit = MainMapController::instance->darkModeMarkerLightOn;
    // Both sprites are the same, so the flag serves here only to turn the shield grey.
    return SetMarkerSprite(true, lit, lit);
  }
  Drain(*nameplate0);
  if (nameplateGlow) Drain(*nameplateGlow->Get<SpriteRenderer>());
}

void MainMapMarker::SetMarkerSprite(bool isGrayscaleEnable, Ref<Sprite> enableSprite, Ref<Sprite> disableSprite) {
  nameplate0->sprite = isGrayscaleEnable ? enableSprite : disableSprite;
  if (isGrayscaleEnable) Drain(*nameplate0);
}

void MainMapMarker::UpdateStarsColors(int starsValue) {
  // With 2 stars won of 3, the alphas become 1, 1 and 0.
  for (int i = 0; i < std::ssize(stars); i++) stars[i]->color.a = starsValue > i ? 1 : 0;
}

void MainMapMarker::Light(bool on) {
  const MainMapController& map = *MainMapController::instance;
  nameplate0->sprite = on ? map.darkModeMarkerLightOn : map.darkModeMarkerLightOff;
}

// The level to be played next draws the eye

void MainMapMarker::Beckon() {
  if (IsNight()) {
    CallAfter(0, Clock::Real, this, [this] { StartRoutine(TwinkleMarkerLoop()); });  // once its object is active
    return;
  }
  Ref<Transform> plate = nameplate0->transform;
  Tween::Sequence()
      .Call([this] { StirOwl(); })
      .Append(RotateLocalTo(plate, rockingAngle, durationRotationEffect).Loops(3, Tween::BackAndForth))
      .Append(RotateLocalTo(plate, 0.0f, durationRotationEffect))
      .Wait(2)
      .Loops(Tween::Endless)
      .Owner(this);
}

void MainMapMarker::StirOwl() {
  if (levelCardMarker) levelCardMarker->PlayApproachAnim();
}

Routine MainMapMarker::TwinkleMarkerLoop() {
  for (;;) {
    // Steps 0 and 2 light it, 1 and 3 put it out, so it rests dark through the pause of 5 to 6
    // seconds.
    for (int step = 0; step < 4; step++) {
      Light(step % 2 == 0);
      co_await Seconds(0.1f);
    }
    co_await Seconds(Random::Shared().Range(5.0f, 6.0f));
  }
}

Routine MainMapMarker::TwinkleMarker() {
  // Ends lit, which is the sprite that ShowLocked gave a closed night marker.
  Light(false);
  co_await Seconds(0.2f);
  Light(true);
}

// Taps

void MainMapMarker::OnTap() {
  const InputManager& input = InputManager::Instance();
  if (InputManager::IsPointerOverUIElement() || !MainMapController::IsMapStateEpisode() || input.isMapBlockInput)
    return;
  // The flag is not taken back, so the marker stays open for later taps as well.
  if (input.IsMapMarkerUnblocked()) isTouchToActive = true;
  if (!isTouchToActive) return Refuse();
  // A drag of the camera is no tap, and a running swell means that this one has already been
  // accepted.
  if (MainMapCameraController::instance->IsDrag() || swell.IsActive()) return;

  // Runs for the first accepted tap only, as the saved key outlasts the session.
  if (!Saved::Has("MapMarkerClicked")) {
    TutorialManager::Instance().HideFinger();
    Saved::SetInt("MapMarkerClicked", 1);
    TutorialManager::Instance().TutorialClicked(TutorialManager::ShopTutorialState::MAP_MARKER, "MapMarkerClicked");
  }
  Transform& plate = nameplate0->transform;
  swell = ScaleTo(plate, plate.LocalScale().x + valueMoveTouchEffect, durationTouchEffect);
  // Out and back takes 0.2 seconds, and only then is the level chosen.
  swell.Loops(2, Tween::BackAndForth).Owner(this).OnEnd([this] {
    SoundsManager::PlaySound("Map_ClickOnNameplate");
    OnClickPlateLevel(Index());
  });
}

void MainMapMarker::Refuse() {
  SoundsManager::PlaySound("Map_ClickOnClosedDay");
  // Each refused tap is heard, but a wobble under way is not started again, which would take its
  // tilted angle as the new rest.
  if (wobble.IsActive()) return;
  if (referencedData && IsNight()) {
    StartRoutine(TwinkleMarker());
    return;
  }
  wobble = RotateLocalTo(nameplate0->transform, rockingAngle, durationTouchEffect);
  wobble.Clock(Clock::Real).Loops(4, Tween::BackAndForth);
  StirOwl();
}

void MainMapMarker::OnClickPlateLevel(int index) {
  if (LoadingScreen::instance->IsLoading()) return;  // another marker was first
  EventManager::TriggerEvent(GameEventType::ON_TUTORIAL_EVENT, {{"type", "TankMode_EpisodeNameplate"}});
  InitController::instance->LevelSelected(index);
  // The selection can fail to take. Comparing the index afterwards shows this, and the tap is
  // refused instead of loading a scene for another level.
  if (InitController::instance->GetLevelIndex() != index) return Refuse();  // it is not installed
  LoadingScreen::instance->LoadScene(TransitionToScene(), true);
}
