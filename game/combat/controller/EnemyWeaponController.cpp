/*
 * Runs an enemy unit through its life: set up once, spawned, destroyed, and returned to the pool
 * for another spawn. InitializeWeapon prepares the parts that stay the same between lives, and
 * SpawnWeapon undoes what the last life left behind. WeaponDestroyed reports the kill and starts
 * ReturnToWeaponPool, which waits for any parasite to leave before the object is switched off.
 * Host and parasite point at each other through connectedTo and parasiteController, and the island
 * under the unit is shown or hidden to match. The frozen shield is fitted to the capsule found
 * during set-up.
 */
#include "game/combat/controller/EnemyWeaponController.h"

#include "game/abilities/shields/FrozenShield.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/abilities/skills/bubbles/BubbleTraces.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/records/scenery/Battlefield.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/BatteringRamBase.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/bonuses/GoldenTreasure.h"
#include "game/level/props/Platform.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/time/Tween.h"

void EnemyWeaponController::InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                             Ref<Logic::Global::LevelProjectileControll> projectileControl) {
  weapon->InitializeWeapon(projectileControl, *this);
  colliderForSpawnCheck = Get<CapsuleCollider>();
  if (colliderForSpawnCheck) {
    // As a trigger the capsule reports overlaps without pushing anything. SetFrozenShield later
    // takes its measure from the same capsule.
    colliderForSpawnCheck->SetTrigger(true);
    object.SetTag(Tags::CheckingCapsule);
  }
  if (CheckAbilityPresence(WeaponSpecialAbilities::HasGoldTreasure))
    treasure = GetBelow<Logic::Additional::GoldenTreasure>(Inactive::Include);
  if (treasure) treasure->InitializeTreasure(*this);
  WeaponController::InitializeWeapon(levelLogic, projectileControl);
  DressIslandForSeason();
  FindShieldParent();
}

// The island is whatever detendCollider hangs under; without that collider or a parent there is
// none, and callers must expect null.
Ref<SceneObject> EnemyWeaponController::Island() const {
  Ref<Transform> island = detendCollider ? detendCollider->transform.Parent() : nullptr;
  return island ? Ref<SceneObject>(island->object) : nullptr;
}

void EnemyWeaponController::DressIslandForSeason() {
  if (!Island()) return;
  // Stays null while there is a CurrentLevelLogic, which takes precedence; tank mode's landscape
  // is only asked when there is none.
  Ref<Battlefield> roadside;
  if (!CurrentLevelLogic && TankModeLevelLogic::Instance && TankModeLevelLogic::Instance->CurrentLevelData)
    roadside = TankModeLevelLogic::Instance->CurrentLevelData->landscape.islandsOf;
  if (!CurrentLevelLogic && !roadside) return;
  for (Ref<SpriteRenderer> look : {Island()->Get<SpriteRenderer>(), detendCollider->Get<SpriteRenderer>()}) {
    if (!look || !look->sprite) continue;
    std::string name = Battlefield::IslandName(*look->sprite);
    // A piece with no seasonal counterpart keeps the sprite it has.
    if (auto seasonal = roadside ? roadside->IslandPiece(name) : CurrentLevelLogic->GetIslandSprite(name))
      look->sprite = seasonal;
  }
}

// The first critical part wins, even an inactive one. Without any, the first character still alive
// is taken. If neither exists the parent stays unset, and SetFrozenShield then makes no shield.
void EnemyWeaponController::FindShieldParent() {
  for (const Ref<WeaponPart>& part : GetAllBelow<WeaponPart>(Inactive::Include)) {
    if (!part->isCriticalPart) continue;
    parentObjectForShield = part->object;
    return;
  }
  for (const auto& character : GetAllBelow<Logic::Character::CharacterBase>(Inactive::Include))
    if (!parentObjectForShield && !character->IsKilled()) parentObjectForShield = character->object;
}

void EnemyWeaponController::SetWeaponUpgrade(int upgrade) {
  cachedUpgrade = upgrade;
  Enemy().SetCatapultUpgrade(upgrade);
}

void EnemyWeaponController::SpawnWeapon(Vector2 spawnPoint) {
  // The unit comes from an earlier life, so marks left on it by a bubble are removed before it is
  // shown again.
  if (Ref<BubbleTraces> traces = weapon->Get<BubbleTraces>()) traces->UndoAll();
  IsRobbed = IsWeaponDestroyed = false;
  DisableWeapon();
  weapon->SpawnWeapon();
  WeaponController::SpawnWeapon(spawnPoint);
  // LetWreckFall switched this collider off when the unit was last destroyed; RaiseIsland does the
  // same for the island's own collider.
  if (detendCollider) detendCollider->SetEnabled(true);
  // A ground unit's AI is not started at this point.
  if (!dynamic_cast<IGroundWeapon*>(weapon.Get())) Enemy().StartWeaponAI();
  RaiseIsland();
  // Sent once the island and the AI are ready, so listeners meet a fully spawned unit.
  EventManager::TriggerEvent(GameEventType::ON_ENEMY_SPAWNED, {{"enemyWeaponController", this}});
  if (auto* actions = dynamic_cast<IEnemyActions*>(weapon.Get())) actions->onSpawned()();
}

void EnemyWeaponController::RaiseIsland() {
  Ref<SceneObject> island = Island();
  if (!island || connectedTo) return;  // a parasite has its host's
  island->SetActive(true);
  if (Ref<Collider> rock = island->Get<Collider>()) rock->SetEnabled(true);
  if (auto platform = island->Get<Logic::Additional::Platform>()) platform->SetColliders();
}

void EnemyWeaponController::StartGroundMoving(float position) {
  if (auto* driver = dynamic_cast<IGroundWeapon*>(weapon.Get())) driver->StartWeaponMoving(position, 1);
}

void EnemyWeaponController::StartFlyingMovement(Vector3 position, float startFlyingOffsetX) {
  Ref<Logic::Weapon::WeaponGeneric> flier = weapon;
  // A mixed unit flies through its flying part, and the caller's offset is then replaced by 2.
  if (auto* mixed = dynamic_cast<Logic::Weapon::MixWeaponGeneric*>(weapon.Get())) {
    flier = mixed->GetControllerByType(MixWeaponStatus::Fly);
    startFlyingOffsetX = 2;
  }
  // A cast to a reference throws std::bad_cast on failure, so this may only be called for units
  // that can fly.
  dynamic_cast<IFlyingWeapon&>(*flier).StartFlying(position, startFlyingOffsetX);
}

bool EnemyWeaponController::CheckIfRam() const {
  return dynamic_cast<Logic::Weapon::Ram::BatteringRamBase*>(weapon.Get()) != nullptr;
}

void EnemyWeaponController::WeaponDestroyed() {
  WeaponController::WeaponDestroyed();
  Logic::Global::AchievementManager::Instance().AchievementProgress(AchievementType::EnemyKill,
                                                                    AchievementRegion::OneRound, 1);
  // The routine begins by leaving the host. An inactive object does not start it, so the host is
  // released directly instead.
  if (object.IsActive())
    StartRoutine(ReturnToWeaponPool(false));
  else
    LeaveHost();
  if (treasure && treasure->IsActivated) treasure->DestroyTreasure();
  if (CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) {
    BlockInputWhenBossArrived::EndEntrance();  // it will not come into view any more
    // A boss's end is watched before anything else happens.
    CallAfter(IsActiveScene(SceneIndex::SingleScene) ? 0.5f : 1.5f, Clock::Real, this, [this] { RaiseKilled(); });
  } else {
    RaiseKilled();
  }
  LetWreckFall();
}

// An island of a beaten unit holds nothing any more.
void EnemyWeaponController::LetWreckFall() {
  if (!detendCollider) return;
  detendCollider->SetEnabled(false);
  if (Ref<Collider> rock = Island()->Get<Collider>()) rock->SetEnabled(false);
}

void EnemyWeaponController::RaiseKilled() {
  EventManager::TriggerEvent(GameEventType::ON_ENEMY_KILLED, {{"enemyWeaponController", this}});
}

void EnemyWeaponController::BossKillAchievementProgress(AchievementType type, bool isTankMode) {
  // Counts only for a boss, and only when the active scene matches the mode the caller names.
  if (!CheckAbilityPresence(WeaponSpecialAbilities::IsBoss) || IsActiveScene(SceneIndex::TankMode) != isTankMode)
    return;
  // CurrentLevelLogic is tested when the delay is over, not when it starts, as it may have changed
  // in between.
  CallAfter(1, Clock::Real, this, [this, type, isTankMode] {
    if (isTankMode)
      TankModeLevelLogic::Instance->UnlockBossAchievement(type);
    else if (CurrentLevelLogic)
      CurrentLevelLogic->UnlockBossAchievemnt(type);
  });
}

void EnemyWeaponController::ReturnWeaponToPool() {
  if (object.IsActive()) StartRoutine(ReturnToWeaponPool(true));
}

// Suppose the delay is 3 seconds outside multiplayer. Without a parasite the first two waits pass
// at once and the unit is pooled after 3 seconds. With one that stays for 5, the wreck is hidden
// at 3, the parasite leaves at 5, and the unit is pooled at 8. An immediate return skips both
// delays but still waits for the parasite.
Routine EnemyWeaponController::ReturnToWeaponPool(bool immediate) {
  LeaveHost();
  co_await Until([this, immediate, end = Time::game + GameConsts::delayDestroyWeapon] {
    return !HaveParasite() || (!immediate && Time::game >= end);
  });
  // Still true only when the time ran out first, so the parts vanish while the parasite keeps the
  // island.
  if (HaveParasite()) RemoveWreck();
  co_await Until([this] { return !HaveParasite(); });
  if (!immediate)
    co_await Seconds(IsActiveScene(SceneIndex::MultiplayerScene) ? GameConsts::delayDestroyWeaponMultiplayer
                                                                 : GameConsts::delayDestroyWeapon);
  ClearParts();
  // Projectiles lying on the island go back to their own pool first, or they would be switched off
  // along with this object.
  if (Ref<SceneObject> island = Island())
    for (const auto& projectile : island->GetAllBelow<Logic::Projectile::BaseProjectile>()) projectile->ReturnToPool();
  IsWeaponDestroyed = true;
  object.SetActive(false);
}

// Runs twice in one return if the wreck was removed early, so the calls on each part must bear
// repeating.
void EnemyWeaponController::ClearParts() {
  for (const Ref<WeaponPart>& part : weapon->weaponParts) {
    part->DisableWeaponEffects();
    part->CheckStuckedProjectiles();
  }
}

// A parasite needs the island, but not what has fallen from it.
void EnemyWeaponController::RemoveWreck() {
  ClearParts();
  for (const Ref<WeaponPart>& part : weapon->weaponParts) part->object.SetActive(false);
}

void EnemyWeaponController::SetAsParasiteToWeapon(Ref<EnemyWeaponController> parent) {
  // Links both sides and hides this unit's own island while it rides on a host. A null parent
  // clears the link on this side and shows the island again.
  connectedTo = parent;
  if (parent) parent->parasiteController = this;
  if (Ref<SceneObject> island = Island()) island->SetActive(!parent);
}

// The host of an earlier life may carry another parasite by now.
void EnemyWeaponController::LeaveHost() {
  if (connectedTo && connectedTo->parasiteController.Get() == this) connectedTo->ParasiteDestroyed();
}

void EnemyWeaponController::SetFrozenShield() {
  // Needs a static, non-flying unit outside a bubble that has no frozen shield yet.
  if (CheckFlyingWeapon() || !IsWeaponStatic || isImprisonedInBubble || frozenShield || !parentObjectForShield) return;
  Ref<SceneObject> plan = Logic::Global::ShieldController::instance->GetEnemyShieldPrefab(ShieldType::FrozenFull);
  if (!plan || !colliderForSpawnCheck) return;
  // From here on the whole unit is the parent, in place of the part or character that
  // FindShieldParent chose.
  parentObjectForShield = object;
  // The height comes from the middle of the capsule, since the unit's own origin need not lie
  // there.
  Vector3 place{transform.Position().x, colliderForSpawnCheck->Bounds().Center().y, 0};
  frozenShield = Copy(plan, place, {}, transform);
  if (auto shield = frozenShield->Get<Logic::Shield::FrozenShield>()) {
    shield->InitShield(*this);
    shield->ShowShield(colliderForSpawnCheck, customShieldSettings);
  }
}

// The reference is kept, and SetFrozenShield makes no new shield for as long as it holds.
void EnemyWeaponController::DestroyFrozenShield() {
  if (auto shield = frozenShield ? frozenShield->Get<Logic::Shield::FrozenShield>() : nullptr) shield->Deactivate();
}
