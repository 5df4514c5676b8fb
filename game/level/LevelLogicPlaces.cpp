// Where islands, fliers and parasites appear.
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/debris/DebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelView.h"
#include "game/level/props/ObjectDestroyer.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/monetisation/GameMessages.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/math/Random.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/text/Format.h"

namespace Logic::Global {
namespace {

constexpr int placeTries = 100;
constexpr float nearestIsland = 0.45f;
constexpr float nearestEdge = 5;  // from the player's weapon

bool Occupies(const SceneObject& other, const std::vector<int>& ignoreIds, bool checkProjectiles) {
  if (other.HasTag(Tags::CheckingCapsule)) return !std::ranges::count(ignoreIds, other.Id());
  return (checkProjectiles && other.HasTag(Tags::Projectile)) || other.HasTag(Tags::GroundDefence) ||
         other.HasTag(Tags::ObstaclePart) || other.HasTag(Tags::PlayerPetPart) ||
         other.HasTag(Tags::TowerShieldSkill);  // it would smash whoever appears in it
}

// One on foot who froze in mid-jump is lost only when he lands: without that his wave would never end.
bool HasStillToLand(const Character::CharacterBase& man) {
  auto unit = man.Get<Weapon::WeaponGeneric>();
  return unit && !unit->IsDestroyed();
}

void ClearAway(SceneObject& other) {
  if (other.HasTag(Tags::DestroyedCatapultPart) || other.HasTag(Tags::DestroyedProjectilePart)) {
    if (auto piece = other.Get<DebrisParticle>())
      piece->ForceDeactivate();
    else if (other.HasTag(Tags::DestroyedCatapultPart) && other.Get<View::ObjectDestroyer>())
      Destroy(Ref<SceneObject>(other));
  } else if (other.HasTag(Tags::Projectile) && IsActiveScene(SceneIndex::MultiplayerScene)) {
    if (auto projectile = other.Get<Projectile::BaseProjectile>()) projectile->ReturnToPool();
  } else if (auto limb = other.Get<Character::CharacterPart>(); limb && limb->GetCharacterSide() == GameSide::AI &&
                                                                limb->IsCharacterKilled() &&
                                                                !HasStillToLand(*limb->CharacterController())) {
    Ref<View::ObjectDisabler> end = limb->CharacterController()->RelatedDisabler();  // the island's rock would tear him
    end->DisableClearing();
    end->EnableClearing(0);
  }
}

Ref<BoxCollider> IslandBox(const EnemyWeaponController& unit) {
  Ref<BoxCollider> box = unit.Island() ? unit.Island()->Get<BoxCollider>() : nullptr;
  return box ? box : unit.detendCollider;
}

}  // namespace

void LevelLogic::SetSpawnRegions() {
  constexpr float width = 0.12f, height = 0.19f;
  for (int region = 0; region < 9; region++) {
    float left = nearestIsland + width * static_cast<float>(region % 3);
    float top = 0.75f - height * static_cast<float>(region / 3);
    levelSpawnRegions[region] = {left, top - height, left + width, top};
  }
}

Vector2 LevelLogic::GetSpawnPosition(EnemySpawnRegions overridedRegions) {
  std::vector<SpawnRegion> allowed;
  for (int region = 0; region < 9; region++)
    if (static_cast<int>(overridedRegions) & 1 << region) allowed.push_back(levelSpawnRegions[region]);
  Random& random = Random::Shared();
  SpawnRegion area = allowed.empty() ? SpawnRegion(nearestIsland, minYIslandSpawnLevel, maxXIslandSpawnLevel, 0.77f)
                                     : allowed[random.Range(0, static_cast<int>(allowed.size()))];
  return LevelView::ToIsland({random.Range(area.minX, std::min(area.maxX, maxXIslandSpawnLevel)),
                              random.Range(std::max(area.minY, minYIslandSpawnLevel), area.maxY)},
                             currentPlayerController->weapon->transform.Position());
}

// Free of other units and of what flies, clear of the player's tower, and whole in view. What is left of a former fight
// is cleared away.
bool LevelLogic::CheckSpawnPlace(int typeIndex, Ref<EnemyWeaponController> weaponController, Vector2 spawnPosition,
                                 const std::vector<int>& ignoreIds, bool checkBounds, bool checkProjectiles) {
  if (!weaponController) {
    GameMessages::Report(Format("[Check Spawn] Enemy Weapon Controller is null{0}. Spawn Pos: ({1}, {2})", typeIndex,
                                spawnPosition.x, spawnPosition.y));
    return true;
  }
  Ref<CapsuleCollider> room = weaponController->colliderForSpawnCheck;
  if (!room) {
    GameMessages::Warn("There is no spawn collider" + weaponController->Name());
    return true;
  }
  Vector2 middle = spawnPosition + room->Offset();
  Vector2 corner = LevelView::ToShare(middle + room->Size() / 2);
  if (checkBounds && (corner.x > 0.98f || corner.y > 0.95f)) return false;
  float gap = std::abs(middle.x - currentPlayerController->weapon->transform.Position().x) - room->Size().x / 2;
  if (checkBounds && gap < nearestEdge) return false;
  auto isTaken = [&](int layers) {
    return std::ranges::any_of(
        Physics::OverlapCapsule(middle, room->Size(), room->Lying(), 0, {.layers = layers}),
        [&](const Ref<Collider>& other) { return Occupies(other->object, ignoreIds, checkProjectiles); });
  };
  // A full sky is tried a hundred times in one frame. Nearly always one collider that stands for a whole unit refuses
  // the place, so these are asked first, and the many islands, parts and debris only where there is none.
  const int all = PhysicsFilter().layers, units = all & 1 << room->object.Layer();
  if (isTaken(units) || isTaken(all & ~units)) return false;
  ClearSpawnPlace(*room, middle);
  return true;
}

void LevelLogic::ClearSpawnPlace(const CapsuleCollider& capsule, Vector2 position) {
  for (const Ref<Collider>& other : Physics::OverlapCapsule(position, capsule.Size(), capsule.Lying()))
    ClearAway(other->object);
}

void LevelLogic::SpawnOneIslandEnemy(int typeIndex) {
  // Who has just fallen leaves his place soon, and elsewhere an island may hang where no shot of the player's comes.
  const bool isFieldEmpty = !FindAny<EnemyWeaponController>();
  for (int tries = 0; tries < placeTries; tries++) {
    // A rock may fill the whole region, and with nobody on the field the day would wait for ever.
    bool isRegionLost = tries >= placeTries / 2 && isFieldEmpty;
    EnemySpawnRegions regions = isRegionLost ? EnemySpawnRegions::None : spawnRegionsInWave[typeIndex];
    Vector2 place = TutorialManager::IsShowingAim() ? Vector2{currentPlayerController->transform.Position().x + 40, 0}
                                                    : GetSpawnPosition(regions);
    // It may sink behind the road only where there is no room above.
    bool isSunk = regions == EnemySpawnRegions::None && !LevelView::IsOverRoad(place);
    if (isSunk && tries < placeTries / 2) continue;
    if (!CheckSpawnPlace(typeIndex, FirstOfPool(typeIndex), place, {}, true, true)) continue;
    Ref<EnemyWeaponController> unit = TakeUnit(typeIndex);
    if (!unit) return;
    EnlistUnit(typeIndex, *unit);
    return unit->SpawnWeapon(place);
  }
  nextSpawnDelay = retryDelay;
}

Vector2 LevelLogic::GetFlySpawnPoint(float flyAttitude) { return LevelView::ToWorld({1.1f, flyAttitude}); }

void LevelLogic::SpawnOneFyingWeapon(int typeIndex) {
  Ref<EnemyWeaponController> unit = TakeUnit(typeIndex);
  if (!unit) return GameMessages::Warn("Cannot get catapult " + std::to_string(typeIndex) + "from pool");
  EnlistUnit(typeIndex, *unit);
  Random& random = Random::Shared();
  float x = random.Range(nearestIsland, 0.7f), height = random.Range(0.6f, 0.85f);
  unit->SpawnWeapon(GetFlySpawnPoint(height));
  unit->StartFlyingMovement(LevelView::ToWorld({x, random.Range(height - 0.05f, height + 0.05f)}), 0);
  nextSpawnGround = false;
}

Vector2 LevelLogic::GetParasiteSpawnPosition() {
  Random& random = Random::Shared();
  float x = random.Range(nearestIsland, maxXIslandSpawnLevel);
  // Below the tower's deck and close to it, no shot of the player's would ever reach one.
  float lowest = x < 0.6f ? 0.6f : minYIslandSpawnLevel + 0.2f;
  return LevelView::ToWorld({x, random.Range(lowest, 0.75f)});
}

// None when the host's island is too small, too low, or too near the player.
std::optional<Vector2> LevelLogic::PlaceOnHost(const EnemyWeaponController& parasite,
                                               const EnemyWeaponController& host) {
  Ref<BoxCollider> own = IslandBox(parasite), island = IslandBox(host);
  if (!own || !island) {
    GameMessages::Warn("Parasite spawn trouble (level)");
    return {};
  }
  float needed = own->Size().x, width = island->Size().x * island->transform.WorldScale().x;
  Vector2 place = island->transform.Position();
  Vector2 room = parasite.colliderForSpawnCheck ? parasite.colliderForSpawnCheck->Size() : Vector2();
  Vector2 corner = LevelView::ToShare(place - room / 2);
  if (width < needed || corner.y < minYIslandSpawnLevel || (corner.x < 0.6f && corner.y < 0.45f)) return {};
  if (width > 1.5f * needed) place.x -= width / 2 - 2 - needed / 2;
  return place;
}

// On the island of the last unit that has none yet; failing that, on an island of its own. Each unit that can't be a
// host costs a try.
void LevelLogic::SpawnOneIslandParasiteEnemy(int typeIndex) {
  Ref<EnemyWeaponController> model = FirstOfPool(typeIndex), host;
  int costOfTry = 1;
  for (const Ref<EnemyWeaponController>& enemy : enemysOnScreen()) {
    if (!HasOwnIsland(*enemy))
      costOfTry++;
    else if (!enemy->HaveParasite())
      host = enemy;
  }
  std::optional<Vector2> placeOnHost = host ? PlaceOnHost(*model, *host) : std::nullopt;

  for (int spent = 0; spent < placeTries; spent += costOfTry) {
    if (!placeOnHost || spent >= placeTries / 2) host = nullptr;
    Vector2 place = host ? *placeOnHost : GetParasiteSpawnPosition();
    std::vector<int> ignored;
    if (host) ignored.push_back(host->object.Id());
    if (!CheckSpawnPlace(typeIndex, model, place, ignored, true, true) || (host && host->IsWeaponDestroyed)) continue;
    Ref<EnemyWeaponController> unit = TakeUnit(typeIndex);
    if (!unit) return;
    unit->SetAsParasiteToWeapon(host);
    EnlistUnit(typeIndex, *unit);
    return unit->SpawnWeapon(place);
  }
  nextSpawnDelay = retryDelay;
}

}  // namespace Logic::Global
