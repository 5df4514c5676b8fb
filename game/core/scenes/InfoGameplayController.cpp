/*
 * Holds what the objects of a level share: the reach of the view, the camera, the bounds, a flag
 * for shots and the sprites of enemy parts. The view is stored as half sizes, measured in OnStart
 * or by an earlier HalfView call, where a width of zero means not yet measured. The edge getters
 * combine these with the view's middle. Sprite look-ups read two maps that have to be filled
 * beforehand and are emptied when the component is destroyed.
 */
#include "game/core/scenes/InfoGameplayController.h"

#include "game/core/Tags.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/level/props/GameBounds.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Material.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"

void InfoGameplayController::OnCreated() {
  // The controller created last takes the place of any before it.
  instance = this;
  movesWithCamera = object.GetScene()->Name() == ToText(SceneIndex::TankMode);
  wizardFrizenShieldMaterial = Content::Load<Material>("Materials/WizardFrozeShieldMaterial");
}

void InfoGameplayController::OnStart() { CheckHorizontalExtend(); }

Ref<::Camera> InfoGameplayController::Camera() {
  // Searched for again if none was found before or the known one has been destroyed.
  if (!camera) camera = ::Camera::Main();
  return camera;
}

Ref<Logic::Additional::GameBounds> InfoGameplayController::GameBounds() {
  if (gameBounds) return gameBounds;
  // While no object has the tag the result is null, and the next call searches again.
  if (Ref<SceneObject> bounds = SceneObject::FindWithTag(Tags::GameBound))
    gameBounds = bounds->Get<Logic::Additional::GameBounds>();
  return gameBounds;
}

void InfoGameplayController::CheckHorizontalExtend() {
  // The camera's size is half the view's height: size 10 with an aspect of 1.6 reaches 10 up and
  // down and 16 to each side. This overwrites a width given through the setters.
  verticalExtend = Camera()->size;
  horizontalExtend = verticalExtend * Screen::Aspect();
}

Vector2 InfoGameplayController::Middle() {
  // Outside tank mode the middle is the world's origin, wherever the camera stands.
  return movesWithCamera ? Vector2(Camera()->transform.Position()) : Vector2();
}

// Others may ask before its first frame.
Vector2 InfoGameplayController::HalfView() {
  if (horizontalExtend == 0) CheckHorizontalExtend();
  return {horizontalExtend, verticalExtend};
}

// With a half width of 16 and the camera at x = 5, tank mode gives -11 on the left and 21 on the
// right; other scenes give -16 and 16.
float InfoGameplayController::HorizontalExtendLeft() { return Middle().x - HalfView().x; }
float InfoGameplayController::HorizontalExtendRight() { return Middle().x + HalfView().x; }
float InfoGameplayController::VerticalExtendTop() { return Middle().y + HalfView().y; }
// Unlike the other edges it goes wherever the camera goes.
float InfoGameplayController::VerticalExtendBottom() { return Camera()->transform.Position().y - HalfView().y; }

bool InfoGameplayController::CheckPosEntryInBounds(Vector2 position) const {
  // Counts from the world's origin, and the limits themselves don't pass. With the default
  // offsets, a half width of 30 lets x lie between -10 and 20, and a half height of 18 lets y lie
  // between -9 and 9. The stored sizes are used as they are: before the first measurement they are
  // zero, and with these offsets no position passes.
  return position.x > offsetLeftBound - horizontalExtend && position.x < horizontalExtend - offsetRightBound &&
         position.y > offsetBottomBound - verticalExtend && position.y < verticalExtend - offsetTopBound;
}

void InfoGameplayController::Shoot() {
  isShoot = true;
  InvokeDelayed(this, 0.1f, [this] { isShoot = false; });
}

// No true flight: the scale of gravity stands in for gravity itself, and the net's reach is tuned to that.
Vector3 InfoGameplayController::CalculatePosition(float elapsedTime) const {
  // The caller has to see to it that projectile is set and carries a Body.
  Body& body = *projectile->Get<Body>();
  Vector2 place = Vector2(projectile->transform.Position()) + body.Velocity() * elapsedTime;
  return {place.x, place.y + body.GravityScale() * elapsedTime * elapsedTime / 2, 0};
}

// Takes over both maps, then indexes each sprite of the full one. The results are discarded, as
// the access itself does the work ahead of time. ClearAtlasDictionaries passes empty maps, which
// leave nothing to walk through.
void InfoGameplayController::SetAtlasDictionaries(SpriteDictionary full, SpriteDictionary dest) {
  fullDictionary = std::move(full);
  destDictionary = std::move(dest);
  // A crew is dressed as its unit comes, in the middle of a fight: the edges of what it wears are found until then.
  for (const auto& [key, sprites] : fullDictionary)
    for (int i = 0; i < sprites.Count(); i++) sprites[i];
}

void InfoGameplayController::ClearAtlasDictionaries() { SetAtlasDictionaries({}, {}); }

namespace {
// The event draws its enemies by chance, so the level alone doesn't say who was there.
void LogEnemiesOfEventLevel() {
  auto scenarios = Logic::Global::GameEvents::GameEventsManager::LevelsScenariosModel();
  if (!scenarios) return;
  std::string enemies;
  for (const auto& enemy : scenarios->EnemiesOnLevel())
    enemies += enemy.data ? enemy.data->Name() + " _ " + std::to_string(enemy.upgrade) + "\n" : "enemy is null\n";
  int progress = Logic::Global::DataManager::instance->GetLastLevel();
  Dev::Logger::LogError("Progress: " + std::to_string(progress) + ". OnLevel: " + enemies);
}

Ref<Sprite> PartSpriteIn(const InfoGameplayController::SpriteDictionary& dictionary, const std::string& keysName,
                         const std::string& name, int upgrade, int index) {
  // The upgrade follows the name directly: Units/Orc with upgrade 2 is looked up as Units/Orc2.
  auto found = dictionary.find(name + std::to_string(upgrade));
  if (found != dictionary.end()) return found->second[index];

  if (IsActiveScene(SceneIndex::ChristmasLevelScene)) LogEnemiesOfEventLevel();
  // Listing the keys shows whether the name was wrong or the dictionary was never filled.
  std::string keys;
  for (const auto& [key, sprites] : dictionary) keys += key + "\n";
  Dev::Logger::LogError("Enemy: " + name + ". Upgrade: " + std::to_string(upgrade) + ". Dic: " + keysName + " " + keys +
                        ". Exception: no such key.");
  return nullptr;
}
}  // namespace

Ref<Sprite> InfoGameplayController::GetFullAtlasSprite(const std::string& name, int upgrade, int index) const {
  return PartSpriteIn(fullDictionary, "fullKeys", name, upgrade, index);
}

Ref<Sprite> InfoGameplayController::GetDestAtlasSprite(const std::string& name, int upgrade, int index) const {
  return PartSpriteIn(destDictionary, "destKeys", name, upgrade, index);
}
