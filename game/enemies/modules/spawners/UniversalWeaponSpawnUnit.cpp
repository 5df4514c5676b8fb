/*
 * Keeps pools of ready-made units and sends them out one at a time as this weapon's shots.
 * InitiazileWeapon fills a pool for each kind, keyed by prefab path; Shoot books an idle unit or
 * makes a new one, and DelaySpawn waits for a clear door before Spawn equips, places and launches
 * it. A record carries the state between these steps: prepareToSpawn marks a booking,
 * spawnUnitWeapon the module that made it, and parentWeapon the host it came out of. Reset and
 * WeaponDestroyed use these marks to take back only what belongs to them.
 */
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"

#include "game/characters/looks/CharacterLinker.h"
#include "game/characters/operators/lever/Simple_catapult_character.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"
#include "game/level/LevelLogic.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponSpawnUnit::OnCreated() {
  // An unset size is derived from the screen limit: 3 on screen gives a pool of 5.
  if (maxPoolCount < 1) maxPoolCount = maxCountOnScreen + 2;
}

void UniversalWeaponSpawnUnit::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponBase::InitiazileWeapon(controll, stageBase);
  for (int kind = 0; kind < std::ssize(enemyName); kind++) {
    const std::string& name = KindName(kind);
    // A single destroyed unit is enough to drop all the records of this kind and fill the pool
    // afresh. Two entries with the same prefab path share a pool, so the second finds it full.
    if (!IsUnitsPoolExists(name)) unitsPool[name].clear();
    while (std::ssize(unitsPool[name]) < maxPoolCount) CreateAdditionalUnit(enemyName[kind]->PrefabEnemy(), name);
  }
}

const std::string& UniversalWeaponSpawnUnit::KindName(int weaponTypeId) const {
  // Throws for an index outside enemyName, so an empty list fails here and not later.
  return enemyName.at(weaponTypeId)->GetPrefabPath();
}

UniversalWeaponSpawnUnit::PooledUnit UniversalWeaponSpawnUnit::CreateAdditionalUnit(Ref<SceneObject> plan,
                                                                                    const std::string& unitName) {
  Ref<Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  Ref<EnemyWeaponController> made = Copy(plan, transform)->Get<EnemyWeaponController>();
  // Moved out from under this module to the level, or to no parent if there is no level, so that
  // the unit doesn't move along with its host.
  made->transform.SetParent(level ? &level->transform : nullptr);
  made->InitializeWeapon(level, projectileControll);
  made->SetWeaponName(unitName);
  made->SetWeaponUpgrade(unitUpgrade);
  auto unit = std::make_shared<AdditionalUnit>(made->weapon, nullptr);
  // Noted before the first spawn, since Grow overwrites the scale. Only x is kept, and Grow
  // applies it to y as well.
  unit->defaultScale = made->transform.LocalScale().x;
  return unitsPool[unitName].emplace_back(unit);
}

void UniversalWeaponSpawnUnit::SetWeaponUpgrage(int upgrade) {
  UniversalWeaponBase::SetWeaponUpgrage(upgrade);
  unitUpgrade = upgrade;
}

// What its host has left behind in an earlier life goes.
void UniversalWeaponSpawnUnit::Reset() {
  for (const PooledUnit& unit : AllUnits()) {
    if (unit->IsDestroyed() || !unit->parentWeapon || unit->parentWeapon != baseController->GetWeaponGeneric())
      continue;
    unit->weapon->WeaponController()->object.SetActive(false);
    // Spawn adds an entry each time, so one left here would be doubled when the unit comes out
    // again.
    std::erase_if(InfoGameplayController::instance->enemys,
                  [&](const auto& enemy) { return enemy && enemy->weapon == unit->weapon; });
    // Without a parent the unit is passed over by the next Reset and no longer listed by
    // GetUnitsPool.
    unit->parentWeapon = nullptr;
  }
  weaponIsActive = false;
  UniversalWeaponBase::Reset();
}

void UniversalWeaponSpawnUnit::WeaponDestroyed() {
  UniversalWeaponBase::WeaponDestroyed();
  // Frees what was booked but has not come out, so that FindInActiveUnit can hand it out again.
  for (const PooledUnit& unit : AllUnits())
    if (unit->spawnUnitWeapon.Get() == this) unit->prepareToSpawn = false;
}

void UniversalWeaponSpawnUnit::OnFrame() {
  if (!baseController || baseController->IsGameEnded() || CheckLost()) return;
  if (!weaponIsActive || !weaponisRecharged || IsAnyLauncherFrozen() || !isAutoSpawn) return;
  if (!isShootingWhenCharacterFrozen && IsAnyOperatorDancing()) return;
  // The first frame that gets here only sets the flag; the shot comes on a later one.
  if (std::exchange(weaponAimingStarted, true)) Shoot();
}

bool UniversalWeaponSpawnUnit::CheckLost() {
  if (isDestroyed) {
    if (lastSpawnedUnit && !lastSpawnedUnit->object.IsActive()) lastSpawnedUnit = nullptr;
  } else if (IsAllCharacterDeath() && !shootAfterCharactersDeath) {
    // Tested before the launchers, so a dead crew isn't told to escape.
    WeaponDestroyed();
  } else if (std::ranges::any_of(Launchers, [](const auto& part) { return part->IsDestroyed(); })) {
    WeaponDestroyed();
    EscapeCharacter();
  }
  // Read after the branches, so that a change made in them counts in this same frame.
  return isDestroyed;
}

bool UniversalWeaponSpawnUnit::IsAnyLauncherFrozen() const {
  return std::ranges::any_of(Launchers, [](const auto& part) { return part->IsFrozen(); });
}

void UniversalWeaponSpawnUnit::StartWeaponRecharge(bool isFast) {
  // Only the fast recharge uses the factor: a factor of 2 gives 0.5 * 2 = 1 second.
  float time = isFast ? 0.5f * SimplifiedRechargeFactor() : StandardRechargeTime();
  BeginRecharge(WeaponRecharge(time), time, isFast);
}

Routine UniversalWeaponSpawnUnit::WeaponRecharge(float time) {
  co_await UntilLaunchersThaw();
  co_await Seconds(time);
  // The countdown itself runs on through a freeze. With a time of 4 and a freeze from second 3 to
  // second 6, the weapon is ready at 6 and not at 7.
  co_await UntilLaunchersThaw();
  weaponisRecharged = true;
}

Routine UniversalWeaponSpawnUnit::UntilLaunchersThaw() {
  for (size_t i = 0; i < Launchers.size(); i++) co_await While([this, i] { return Launchers[i]->IsFrozen(); });
}

void UniversalWeaponSpawnUnit::Shoot() {
  if (!CanSpawn()) return;
  // The weights are consulted only when there is a choice, so a single kind needs none.
  int kind = enemyName.size() < 2 ? 0 : Helper::GetRandomWeightedIndex(spawnProbWeights);
  PooledUnit unit = FindInActiveUnit(kind);
  if (!unit) unit = CreateAdditionalUnit(enemyName.at(kind)->PrefabEnemy(), KindName(kind));
  // Booked before the delay begins: the unit is still inactive, and another Shoot could otherwise
  // pick it too.
  unit->prepareToSpawn = true;
  unit->spawnUnitWeapon = this;  // so that it is let go if this module ends before the spawn
  weaponIsActive = true;
  if (isAutoSpawn) StartWeaponRecharge(false);
  InfoGameplayController::instance->StartRoutine(DelaySpawn(unit, delayBeforeSpawnUnit));
}

// The level runs it, and may outlive the module.
Routine UniversalWeaponSpawnUnit::DelaySpawn(PooledUnit unit, float time) {
  Ref<UniversalWeaponSpawnUnit> self = this;
  // A stupid weapon takes half as long again, so a delay of 2 becomes 3.
  co_await Seconds(isStupid ? 1.5f * time : time);
  co_await While([self] { return self && (self->IsUnitInBubble() || self->IsDoorInRock()); });
  // self has to be tested first, because isDestroyed is a member and can be read only while the
  // module exists.
  if (self && !isDestroyed) Spawn(*unit);
}

// Who came out within an island would be wedged in its rock for as long as it hangs there.
bool UniversalWeaponSpawnUnit::IsDoorInRock() const {
  if (!spawnPoint) return false;
  // Looks within a radius of 1 around the door. Triggers don't count, as they block nothing.
  return std::ranges::any_of(Physics::OverlapCircle(spawnPoint->Position(), 1), [](const Ref<Collider>& met) {
    return !met->IsTrigger() && met->object.HasTag(Tags::Platform);
  });
}

void UniversalWeaponSpawnUnit::Spawn(AdditionalUnit& record) {
  IEnemyWeapon* host = Enemy();
  if (!host)
    return Dev::Logger::LogError("Universal spawn unit controller is not implemented IEnemyWeapon interface", object);
  WeaponGeneric& unit = *record.weapon;
  auto& controller = dynamic_cast<EnemyWeaponController&>(*unit.WeaponController());
  // Comes before SetWeaponUpgrade, because it may change unitUpgrade to a level that fits this
  // unit.
  PrepareCrew(controller, *host);
  controller.SetWeaponUpgrade(unitUpgrade);
  controller.SetWeaponStupidChance(host->WeaponIsStupid());
  controller.SetWeaponShootCooldown();
  controller.SpawnWeapon(PlaceFor(unit));
  Grow(controller.transform, record.defaultScale);
  if (spawnParticle) spawnParticle->Play();
  // Only after SpawnWeapon and Grow, so the unit already has its place and starting scale when it
  // is told of its parent.
  if (auto* child = dynamic_cast<IAdditionalUnit*>(&unit); child && isSpawnAsChild) child->OnSpawnedAsChild(transform);
  if (isAutoActivate) SendOff(controller);
  if (auto stickman = unit.Get<Character::Simple_catapult_character>()) stickman->SetGameSide(GameSide::AI);
  if (isNeedSetAdditionalForOtherWeapon) unit.weaponSpecialAbilities = {WeaponSpecialAbilities::IsAdditionalUnit};
  InfoGameplayController::instance->enemys.push_back(controller);
  // Begun again here, so that the time until the next unit counts from this one's coming out and
  // not from its booking.
  if (isAutoSpawn) StartWeaponRecharge(false);

  lastSpawnedUnit = unit;
  baseController->OnProjectileShooted(*this, nullptr, ProjectileType::Stone);
  // From here on the unit counts as out: Reset can find it by its parent, and the booking is no
  // longer needed because the unit is active.
  record.parentWeapon = baseController->GetWeaponGeneric();
  record.spawnUnitWeapon = this;
  record.prepareToSpawn = false;
  // The unit runs it, so that it comes to the front even if its parent dies first.
  if (isNeedChangeSortingName) controller.StartRoutine(IChangeLayerName(controller.object));
  Announce(unit);
}

void UniversalWeaponSpawnUnit::PrepareCrew(EnemyWeaponController& unit, const IEnemyWeapon& host) {
  auto* crewed = dynamic_cast<ICharacterInWeapon*>(unit.weapon.Get());
  if (!crewed) return;
  std::string name = unit.GetWeaponName();
  // Kept in the member, so units without a crew that spawn later get this level too. A unit
  // without a crew never reaches this line and leaves the level as it was.
  unitUpgrade = WeaponDataLoader::instance->CorrectUpgradeLevelIfOutOfRange(name, host.CatapultUpgrade());
  unit.SetWeaponUpgrade(unitUpgrade);
  for (const auto& member : crewed->GetAllCharacters()) {
    member->SetGameSide(baseController->GetWeaponGeneric()->GameSide());
    if (member->characterLinker && !name.empty()) member->characterLinker->SetStickmanSprites(name, unitUpgrade);
  }
}

Vector2 UniversalWeaponSpawnUnit::PlaceFor(const WeaponGeneric& unit) const {
  if (spawnPoint) return spawnPoint->Position();
  InfoGameplayController& view = *InfoGameplayController::instance;
  bool drives = dynamic_cast<const IGroundWeapon*>(&unit) != nullptr;
  // Without a door the unit starts 5 beyond the right edge. With a vertical extent of 10, one that
  // drives starts at 2.3 - 10 = -7.7 and any other at 10.
  return {view.HorizontalExtendRight() + 5, drives ? 2.3f - view.VerticalExtend() : view.VerticalExtend()};
}

void UniversalWeaponSpawnUnit::Grow(Transform& unit, float defaultScale) const {
  // Set at each spawn, since a pooled unit may still have the scale of its last life. A growing
  // unit ends at 1, whatever its defaultScale.
  float scale = isNeedScaleUnit ? startScaleUnit : defaultScale;
  unit.SetLocalScale({scale, scale, 1});
  if (isNeedScaleUnit) ScaleTo(unit, 1.0f, durationScaleUnit);
}

void UniversalWeaponSpawnUnit::SendOff(EnemyWeaponController& unit) const {
  // Ground comes first, so a unit that is both drives. One that is neither stays where it was
  // placed.
  if (dynamic_cast<IGroundWeapon*>(unit.weapon.Get())) {
    unit.StartGroundMoving(InfoGameplayController::instance->HorizontalExtendLeft());
  } else if (dynamic_cast<IFlyingWeapon*>(unit.weapon.Get())) {
    // The launcher's x angle becomes the unit's z angle, less a quarter turn: 120 gives 30. With
    // no launcher the unit keeps its own angle.
    if (!Launchers.empty()) unit.weapon->transform.SetAngles({0, 0, Launchers.front()->transform.Angles().x - 90});
    unit.StartFlyingMovement({}, startFlyingOffsetX);
  }
}

void UniversalWeaponSpawnUnit::Announce(WeaponGeneric& unit) {
  // The spawn is complete by now, so a listener that throws is logged and can't break off the
  // routine that called Spawn.
  try {
    UnitSpawned(*this, unit);
  } catch (const std::exception& failure) {
    Dev::Logger::LogException(failure, object);
  }
}

Routine UniversalWeaponSpawnUnit::IChangeLayerName(Ref<SceneObject> unit) {
  std::vector<Ref<SpriteRenderer>> looks = unit->GetAllBelow<SpriteRenderer>();
  for (const Ref<SpriteRenderer>& look : looks) look->sortingLayer = sortingLayerName;
  // Renderers may be destroyed during this wait, which is why only the second loop tests them.
  // They all end on the same layer, whichever they had before.
  co_await Seconds(delaySortingLayerBack);
  for (const Ref<SpriteRenderer>& look : looks)
    if (look) look->sortingLayer = "CatapultPart";
}

std::vector<UniversalWeaponSpawnUnit::PooledUnit> UniversalWeaponSpawnUnit::AllUnits() {
  std::vector<PooledUnit> all;
  // The list is a copy, so the pools may change while a caller walks through it. The records are
  // shared, and a change to one shows in its pool.
  for (const auto& [name, units] : unitsPool) all.insert(all.end(), units.begin(), units.end());
  return all;
}

int UniversalWeaponSpawnUnit::CountActiveUnits() const {
  return static_cast<int>(std::ranges::count_if(AllUnits(), [this](const PooledUnit& unit) {
    // The module is compared first, so baseController is read only for its own records. A unit
    // that is booked but still inactive doesn't count.
    return unit->spawnUnitWeapon.Get() == this && unit->parentWeapon == baseController->GetWeaponGeneric() &&
           unit->weapon && unit->weapon->object.IsActive() && !unit->weapon->IsDestroyed();
  }));
}

std::vector<Ref<WeaponGeneric>> UniversalWeaponSpawnUnit::GetUnitsPool(const std::string& unitName) const {
  // Asked first, because the square brackets below would add an empty pool under an unknown name.
  if (!unitsPool.contains(unitName)) {
    Dev::Logger::LogError("Trying to get not exists additional units pool [" + unitName + "]", object);
    return {};
  }
  std::vector<Ref<WeaponGeneric>> own;
  // Units that have since gone inactive are listed too, as long as they still have their parent.
  for (const PooledUnit& unit : unitsPool[unitName])
    if (unit->weapon && unit->parentWeapon && unit->spawnUnitWeapon.Get() == this) own.push_back(unit->weapon);
  return own;
}

bool UniversalWeaponSpawnUnit::IsUnitsPoolExists(const std::string& unitName) {
  auto pool = unitsPool.find(unitName);
  return pool != unitsPool.end() && !pool->second.empty() &&
         std::ranges::none_of(pool->second, &AdditionalUnit::IsDestroyed);
}

UniversalWeaponSpawnUnit::PooledUnit UniversalWeaponSpawnUnit::FindInActiveUnit(int weaponTypeId) {
  auto pool = unitsPool.find(KindName(weaponTypeId));
  if (pool == unitsPool.end()) return nullptr;
  // Destroyed units go first, so the loop doesn't offer one. If nothing is idle, Shoot makes a new
  // unit, and the pool may grow beyond maxPoolCount.
  std::erase_if(pool->second, [](const PooledUnit& unit) { return unit->IsDestroyed(); });
  for (const PooledUnit& unit : pool->second)
    if (!unit->weapon->object.IsActive() && !unit->prepareToSpawn) return unit;
  return nullptr;
}

void UniversalWeaponSpawnUnit::ClearExistsUnitsInPool(const std::string& unitName) {
  if (!unitsPool.contains(unitName)) return;
  // Destroys the objects but leaves the records in the pool. FindInActiveUnit later drops those
  // that report themselves destroyed.
  for (const PooledUnit& unit : unitsPool[unitName])
    if (unit->weapon) Destroy(Ref(unit->weapon->WeaponController()->object));
}

}  // namespace Logic::Weapon::UniversalWeapon
