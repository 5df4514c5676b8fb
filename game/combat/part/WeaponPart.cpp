/*
 * Runs the life of one piece of a unit: it records the starting place, takes damage, breaks into
 * debris and is reset or repaired. InitPart stores what ResetPart and RepairPart later restore, so
 * it has to run before them. A hit passes CanBeHurt, is scaled and validated, and then either
 * lowers health or leads to PartDestroyed. The broken flag steers much of this, yet PartDestroyed
 * here does not set it; a derived kind must do so first. Sprites and health factors come from
 * replaceable providers with defaults made on demand.
 */
#include "game/combat/part/WeaponPart.h"

#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/part/dependency/PartDependency.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/GameTaskType.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

// Matches by exact name and takes the first found; without a match the present destroyedPart is
// kept.
void WeaponPart::FillWeaponParts() {
  std::vector<Ref<WeaponDebris>> all = FindAll<WeaponDebris>();
  auto own = std::ranges::find(all, Name(), [](const Ref<WeaponDebris>& debris) { return debris->Name(); });
  if (own == all.end()) return;
  destroyedPart = *own;
  destroyedPart->object.SetActive(false);
  Transform& place = destroyedPart->transform;
  place.SetPosition(transform.Position());
  place.SetRotation(transform.Rotation());
  place.SetLocalScale(transform.LocalScale());
}

void WeaponPart::InitPart(Logic::Weapon::WeaponGeneric& basis) {
  weaponBase = basis;
  collidedProjectiles.clear();
  initialPartPosition = transform.LocalPosition();
  initialPartRotation = transform.LocalRotation();
  // With a carrier body, place and turn are stored relative to it instead of the parent. For an
  // unscaled carrier at (3, 2) with no turn, a part at (5, 2) is kept as (2, 0).
  // RestoreInitialTransform makes the same choice through PlacementBody, so the two must change
  // together.
  if (Ref<Body> carrier = PlacementBody()) {
    initialPartPosition = carrier->transform.ToLocal(transform.Position());
    initialPartRotation = carrier->transform.Rotation().Inverse() * transform.Rotation();
  }
  inititialPartParent = transform.Parent();
  spriteRenderer = Get<::SpriteRenderer>();
  // Only the OwnSprite marker is replaced by a lookup; an index given beforehand stays.
  if (spriteIndexInAtlas == SpriteSheet::OwnSprite)
    spriteIndexInAtlas = SpriteSheet::IndexOf(spriteRenderer ? spriteRenderer->sprite : nullptr);
  if (destroyedPart) destroyedPart->InitPart(spriteRenderer ? spriteRenderer->order : 0, partMaterial, this);
  rigid = Get<Body>();
  frozenDependency = Get<PartFrozenDependency>();
  PartIsLauncher = false;
  if (isPartFrozenAnimator) animator = Get<Animator>();
  // Raised last, so listeners find the renderer, body and starting place already filled in. Health
  // is not set here; that is left to ResetPart.
  Initialized(this);
}

void WeaponPart::ResetPart(bool resetPosition) {
  SetIsDestroyed(false);
  // Closes the damage gate for the whole unit, not just this part, until OnFrame opens it again.
  // It has no effect on a unit without a partForCheckWeaponCanGetDamage.
  if (weaponBase) weaponBase->IsCanDamge = false;
  DisableWeaponEffects();
  collidedProjectiles.clear();
  // The parent goes back before the place is restored, because without a carrier the stored
  // position is local to that parent.
  transform.SetParent(inititialPartParent);
  if (resetPosition) RestoreInitialTransform();
  SetJointsState(true);
  currentComponentHelth = componentHealth;
  if (spriteRenderer) spriteRenderer->mask = MaskInteraction::None;
  DeactivateDestroyedPart(resetPosition);
  StopElectricity();
  if (isFrozen) DisableFrozen(-1);
  frozenEffectRoutine.Stop();
  if (isAlwaysKinematic && rigid) rigid->SetKind(BodyKind::Kinematic);
  Resetted(this);
}

// A unit that comes in from the side can be hurt from the moment when its first part is in view, or frost has broken
// it at the edge.
void WeaponPart::OnFrame() {
  if (!weaponBase || !IsDamageGateClosed() || !InfoGameplayController::instance) return;
  // IsDamageGateClosed has already shown that the checked part is set. Once opened, the gate stays
  // open for this method until a reset, as the test above then returns early.
  if (weaponBase->partForCheckWeaponCanGetDamage->IsDestroyed() || !IsUnitBeyondView()) weaponBase->IsCanDamge = true;
}

bool WeaponPart::IsDamageGateClosed() const {
  return !weaponBase->IsCanDamge && weaponBase->partForCheckWeaponCanGetDamage;
}

// True means exposed. With three shields, one broken is enough to expose the part; a missing entry
// counts as still standing.
bool WeaponPart::IsAnyShieldPartDestroyed() const {
  return shieldParts.empty() ||
         std::ranges::any_of(shieldParts, [](const Ref<WeaponPart>& part) { return part && part->IsDestroyed(); });
}

// Penetrating hits pass the closed gate and the unit's invulnerability, but not the part's own
// invulnerability, its shields or the need to be seen. A part without a unit cannot be hurt
// through here.
bool WeaponPart::CanBeHurt(bool isPenetrateArmor) const {
  if (!weaponBase || isInvulnerability || IsDestroyed() || !IsAnyShieldPartDestroyed()) return false;
  if (spriteRenderer && !spriteRenderer->IsSeen()) return false;
  return isPenetrateArmor || !(IsDamageGateClosed() || weaponBase->IsInvulnerability);
}

void WeaponPart::PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) {
  constexpr float killsAnything = 9999;
  if (!CanBeHurt(isPenetrateArmor)) return;
  GameSide side = GetWeaponSide();
  if (side == GameSide::Player1 && !isPenetrateArmor && !isMortarProjectile && weaponBase->CheckTowerShieldIsActive())
    return;
  if (side == GameSide::AI)
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                               {{"task", GameTaskType::EnemyPartDestroy}, {"value", 1}});

  // Factors multiply in turn: a hit of 40 with a self-damage multiplier of 0.5 gives 20, and one
  // character whose Anubis armour has a multiplier of 0.5 makes it 10. From 9999 upwards the
  // armour is skipped, so such a hit is not weakened by it.
  float force = hitForce * weaponBase->selfDamageMultiplier;
  if (auto* crewed = dynamic_cast<ICharacterInWeapon*>(weaponBase.Get()); crewed && force < killsAnything) {
    for (const auto& character : crewed->GetAllCharacters())
      if (auto* anubis =
              character ? dynamic_cast<AnubisArmourModule*>(character->ArmourLogic().ActiveArmour.Get()) : nullptr)
        force *= anubis->anubisDamageMultiplier;
    // Armour that brings the force to zero ends the hit here, without a validation or hit
    // reaction.
    if (force <= 0 && !crewed->GetAllCharacters().empty()) return;
  }
  std::optional<float> damage = ValidatedDamage(source, force);
  if (!damage) return;

  // Remembered before the damage, so that a kill is counted only for the hit that turns the unit
  // from standing to lost, not for later hits on its remains.
  bool wasUnitLost = weaponBase->IsDestroyed();
  currentComponentHelth -= *damage;
  // Set before the part breaks, so that code run by the break can already see who dealt the blow.
  weaponBase->LastDamageSource = source;
  if (currentComponentHelth <= 0)
    PartDestroyed(false);
  else
    weaponBase->OnHitPart(*this, force);
  if (!wasUnitLost && weaponBase->IsDestroyed()) CountKill(source);
}

// Takes the absolute value, so a negative force hurts too: -20 with a scaler of 1.5 becomes 30. An
// empty result means a validator refused the hit. If validation fails, the 30 is used and any
// change made to args is dropped.
std::optional<float> WeaponPart::ValidatedDamage(IDamageSource* source, float force) {
  float damage = std::fabs(force) * TakenDamageScaler.Multiplier();
  Logic::Part::DamageValidationArgs args(source, damage);
  // A validator that fails must not make the part immortal.
  if (!Guarded("damage validation", [&] { DamageValidation.Invoke(*this, args); })) return damage;
  if (!args.DamageAllowed()) return std::nullopt;
  return args.Damage;
}

void WeaponPart::CountKill(IDamageSource* source) const {
  // A missing source, or one without tags, gives null here and the kill advances nothing.
  auto* tagged = dynamic_cast<IDamageSourceTag*>(source);
  if (!tagged) return;
  auto advance = [](AchievementType type) {
    Logic::Global::AchievementManager::Instance().AchievementProgress(type, AchievementRegion::AllGame, 1);
  };
  const auto& tags = tagged->Tags();
  if (tags.ContainsAll({"Projectile", "BombardmentSkill"})) advance(AchievementType::TM_BombardmentSkillKill);
  if (tags.ContainsAll({"Projectile", "AutomaticWeapon"})) advance(AchievementType::TM_KillWithAutomaticWeapon);
  if (!tags.Contains("Ram")) return;
  advance(AchievementType::TM_RamKill);
  // Comes on top of the general ram achievement, so one such kill advances both.
  if (PartReactions::IsKindOf(*weaponBase, {"EnemyBossTank3"})) advance(AchievementType::TM_Tank3RamKill);
}

// Derived kinds must call SetIsDestroyed(true) beforehand, or ActivateDestroyedPart does nothing
// and the part stays in the scene. The shields are tested again because a break can be asked for
// without going through PartHit. BrokenBase comes last, when the debris is already out.
void WeaponPart::PartDestroyed(bool allInactive) {
  if (!IsAnyShieldPartDestroyed()) return;
  if (Ref<PartDependency> dependency = Get<PartDependency>()) dependency->DestroyDependencies();
  if (partMaterial == WeaponPartMaterial::Wood)
    SoundsManager::PlaySound("WoodBroke", {.maxAmountOnScene = maxDestroySoundCalled});
  DropRiders();
  ActivateDestroyedPart(allInactive);
  BrokenBase(this);
}

void WeaponPart::DropRiders() {
  for (const Ref<Logic::Character::CharacterBase>& character : charactersStandingOn) {
    if (!character) continue;
    // Detached before the kill, so that the riders no longer hang on a part whose object is about
    // to be switched off.
    character->transform.SetParent(nullptr);
    character->CharacteKilled();
  }
}

void WeaponPart::ActivateDestroyedPart(bool allInactive) {
  if (!IsDestroyed()) return;
  if (destroyedPart) {
    destroyedPart->ActivateDebris(transform, allInactive || (isCriticalPart && Random::Shared().Chance(0.25f)));
    // Fire and ice are copied to the debris while the part still has its flags, ahead of
    // ThawForGood below.
    if (isOnFire) destroyedPart->SetParticlesOnFire();
    if (isFrozen && isFrozenMask) destroyedPart->SetFrozen();
  }
  PartReactions::ThawForGood(*this);
  // Projectiles lodged below this object have to leave before it is switched off, or they would go
  // with it.
  CheckStuckedProjectiles();
  object.SetActive(false);
}

void WeaponPart::DeactivateDestroyedPart(bool resetPosition) {
  if (destroyedPart) destroyedPart->ForceDeactivate();
  if (restoreParentWhenRepaired) transform.SetParent(inititialPartParent);
  if (resetPosition) RestoreInitialTransform();
  object.SetActive(true);
  // The ghost look is put on again for a part that returns while its unit still has that effect.
  if (weaponBase && weaponBase->isGhostEffectActive) EffectManager::SetPartGhostEffect(*this);
}

void WeaponPart::CheckStuckedProjectiles() {
  for (const auto& projectile : GetAllBelow<Logic::Projectile::BaseProjectile>()) {
    if (projectile->CanStuck)
      projectile->ProjectileUnstuck();
    else
      projectile->ReturnToPool();
  }
}

// Unlike CheckStuckedProjectiles, sends even those that can stick back to the pool.
void WeaponPart::ReturnToPoolProjectile() {
  for (const auto& projectile : GetAllBelow<Logic::Projectile::BaseProjectile>()) projectile->ReturnToPool();
}

// In multiplayer the plain componentHealth counts. Elsewhere the provider's scaler applies to an
// AI part that is an IEnemyWeapon's or has a lent level, and to a player's part in TankMode
// without a lent level. Other cases use the side's factor: 1 for the AI, or for a player 1.4 on
// 100, giving 140.
float WeaponPart::GetMaxHealthWithMultiplier() const {
  if (IsActiveScene(SceneIndex::MultiplayerScene)) return componentHealth;
  bool isLent = Logic::Part::LentWeaponLevel().Get();
  bool hasOwnScaler = GetWeaponSide() == GameSide::AI ? isLent || dynamic_cast<IEnemyWeapon*>(weaponBase.Get())
                                                      : !isLent && IsActiveScene(SceneIndex::TankMode);
  if (hasOwnScaler) return componentHealth * HealthScaleProvider().GetHealthScalerFor(*this);
  return componentHealth * SideHealthFactor();
}

float WeaponPart::SideHealthFactor() const {
  return GetWeaponSide() == GameSide::AI ? 1 : Logic::Part::PlayerHealthFactor();
}

void WeaponPart::SetHealth(float value) {
  if (!IsDestroyed()) currentComponentHelth = std::min(SideHealthFactor() * componentHealth, value);
}

// Caps health at a fixed 35 whatever the maximum: 80 becomes 35, while 20 stays 20.
void WeaponPart::HalfHealth() { currentComponentHelth = std::min(currentComponentHelth, 35.0f); }

// Full repair, which revives a broken part through ResetPart first. The plain componentHealth set
// midway is replaced at the end by the scaled value, for example 100 with a scaler of 1.2 gives
// 120.
void WeaponPart::RepairPart(bool resetPosition) {
  isRepairing = true;
  std::optional<Quaternion> aim;  // a launcher that stands goes on aiming
  if (PartIsLauncher && !IsDestroyed()) aim = transform.LocalRotation();
  if (IsDestroyed()) ResetPart(resetPosition);
  if (IsDestroyed()) {  // its weapon has no such part at this upgrade
    isRepairing = false;
    return;
  }
  DisableWeaponEffects();
  if (restoreParentWhenRepaired) transform.SetParent(inititialPartParent);
  if (resetPosition) RestoreInitialTransform();
  SetJointsState(true);
  currentComponentHelth = componentHealth;
  DeactivateDestroyedPart(resetPosition);
  // Has to follow DeactivateDestroyedPart, which may put the initial rotation back once more.
  if (aim) transform.SetLocalRotation(*aim);
  // Cleared before the event, because FireRepairedEvent stays silent while this flag is set.
  isRepairing = false;
  currentComponentHelth = HealthScaleProvider().GetHealthScalerFor(*this) * componentHealth;
  FireRepairedEvent();
}

// The argument types choose the meaning: a bool alone repairs in full, a float adds a percentage
// of componentHealth (25 on 200 adds 50), and an int with a bool adds points.
void WeaponPart::RepairPart(float addHealthPercentage) { RepairBy(componentHealth * addHealthPercentage / 100, true); }
void WeaponPart::RepairPart(int addHealth, bool resetPosition) {
  RepairBy(static_cast<float>(addHealth), resetPosition);
}

// Lets the full repair restore everything, then lowers health to what was really earned. From 30,
// adding 50 with a full value of 120 ends at 80; adding 100 ends at 120. A broken part starts from
// 0, not from the negative value its last hit may have left.
void WeaponPart::RepairBy(float addHealth, bool resetPosition) {
  isRepairing = true;
  if (IsDestroyed()) currentComponentHelth = 0;
  float start = currentComponentHelth;
  RepairPart(resetPosition);
  isRepairing = false;
  if (IsDestroyed()) return;
  currentComponentHelth = std::min(start + addHealth, currentComponentHelth);
  FireRepairedEvent();
}

// Changes health alone, with no event and no touch to joints, place or effects. With a full value
// of 150, 20 percent adds 30: 100 becomes 130 and 140 stops at 150. A negative percentage cannot
// take it below 0.
void WeaponPart::RepairPartPercent(float percentValue) {
  if (IsDestroyed()) return;
  float full = GetMaxHealthWithMultiplier();
  currentComponentHelth = std::max(0.0f, std::min(currentComponentHelth + percentValue / 100 * full, full));
}

void WeaponPart::FireRepairedEvent() {
  // Guarded, so a listener that fails does not break off the repair.
  if (!isRepairing) Guarded("Repaired", [&] { Repaired(this); });
}

// The body from which its place is measured, if that is not its parent.
Ref<Body> WeaponPart::PlacementBody() const {
  Ref<Joint> joint = useConnectedAnchorAsLocalPosition ? Get<Joint>() : nullptr;
  return joint ? joint->ConnectedBody() : nullptr;
}

// Callers can't count on the new place at once: with an inactive carrier the move is queued for
// later.
void WeaponPart::RestoreInitialTransform() {
  Ref<Body> carrier = PlacementBody();
  if (!carrier) {
    transform.SetLocalPosition(initialPartPosition);
    transform.SetLocalRotation(initialPartRotation);
    return;
  }
  auto restore = [part = Ref<WeaponPart>(this), carrier] {
    // The queued call may outlive the part or its carrier, so both are tested when it runs.
    if (!part || !carrier) return;
    part->transform.SetPosition(carrier->transform.ToWorld(part->initialPartPosition));
    Quaternion turned = carrier->transform.Rotation() * part->initialPartRotation;
    // Reduces the combined rotation to one flat angle by turning the x axis and measuring it: a
    // carrier at 30 degrees and a stored 20 give 50.
    part->transform.SetAngle(Vector2(turned * Vector3{1, 0, 0}).Angle());
  };
  if (carrier->object.IsActive())
    restore();
  else
    CoroutineHolder::OneScene()->PreFixedUpdater().Enqueue(restore);  // the carrier is yet to be put in its own place
}

void WeaponPart::SetJointsState(bool state) {
  // The flag blocks both directions, so such a part's joints are not switched off here either.
  if (!canReenableJoint) return;
  for (const Ref<SpringJoint>& joint : GetAll<SpringJoint>()) joint->SetEnabled(state);
  for (const Ref<FixedJoint>& joint : GetAll<FixedJoint>()) joint->SetEnabled(state);
  for (const Ref<HingeJoint>& joint : GetAll<HingeJoint>()) joint->SetEnabled(state);
}

// Riders fall and projectiles are released even when canReenableJoint keeps the joints as they
// are.
void WeaponPart::DisableJoints() {
  DropRiders();
  CheckStuckedProjectiles();
  SetJointsState(false);
}

void WeaponPart::ResetRigidbody() {
  if (rigid) rigid->SetKind(BodyKind::Dynamic);
  rigidBodyType = BodyKind::Dynamic;  // a thaw must not hold it in the air again
}

void WeaponPart::SetPartStatic() {
  if (rigid) rigid->SetKind(BodyKind::Static);
}

// Cached on first use, so it also works before InitPart; while nothing is found, each call looks
// again.
Ref<Body> WeaponPart::GetRigidbody() const { return rigid ? rigid : rigid = Get<Body>(); }

Ref<SpriteRenderer> WeaponPart::GetSpriteRenderer() const {
  return spriteRenderer ? spriteRenderer : spriteRenderer = Get<::SpriteRenderer>();
}

bool WeaponPart::CheckWeaponDestructionStatus(int& id) const {
  bool isLost = weaponBase && weaponBase->IsDestroyed();
  id = isLost ? weaponBase->object.Id() : -1;
  return isLost;
}

bool WeaponPart::CheckIsBoss() const {
  return weaponBase && weaponBase->CheckAbilities(WeaponSpecialAbilities::IsBoss);
}

bool WeaponPart::CheckWeaponName(const std::string& name) const {
  // A unit that is not an IEnemyWeapon matches no name, and neither does a missing unit.
  auto* enemy = dynamic_cast<IEnemyWeapon*>(weaponBase.Get());
  return enemy && enemy->CatapultName() == name;
}

int WeaponPart::GetWeaponUpgrade() const {
  if (GetWeaponSide() != GameSide::AI) return Logic::Global::DataManager::instance->GetCurrentWeaponUpgrade();
  auto* enemy = dynamic_cast<IEnemyWeapon*>(weaponBase.Get());
  return enemy ? enemy->CatapultUpgrade() : 0;
}

// A part without a unit counts as the player's, which also keeps the enemy defaults from being
// built on an empty weaponBase.
bool WeaponPart::HasPlayerDefaults() const { return !weaponBase || IsPlayerSide(weaponBase->GameSide()); }

// A provider that was set wins over the default. The default is picked by side on the first
// request and then kept, so asking before InitPart settles on the player's version even if the
// unit turns out to be an enemy.
Logic::Part::IWeaponPartSpriteProvider& WeaponPart::SpriteProvider() const {
  using namespace Logic::Part;
  if (spriteProvider) return *spriteProvider;
  if (defaultReskinner) return *defaultReskinner;
  if (HasPlayerDefaults()) return *(defaultReskinner = std::make_shared<LegacyDefaultPlayerWeaponReskinner>());
  return *(defaultReskinner = std::make_shared<LegacyDefaultEnemyWeaponReskinner>(weaponBase));
}

Logic::Part::IWeaponPartHealthScalerProvider& WeaponPart::HealthScaleProvider() const {
  using namespace Logic::Part;
  if (healthScaler) return *healthScaler;
  if (defaultHealthScaler) return *defaultHealthScaler;
  if (HasPlayerDefaults()) return *(defaultHealthScaler = std::make_shared<LegacyDefaultPlayerWeaponHealthScaler>());
  return *(defaultHealthScaler = std::make_shared<LegacyDefaultEnemyWeaponHealthScaler>(weaponBase));
}

// Passing null brings the default back. The part shares ownership of the provider, so a reference
// taken earlier from SpriteProvider may dangle after a replacement.
void WeaponPart::SetSpriteProvider(std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> provider) {
  spriteProvider = std::move(provider);
}

void WeaponPart::SetHealthScaleProvider(std::shared_ptr<Logic::Part::IWeaponPartHealthScalerProvider> provider) {
  healthScaler = std::move(provider);
}

// Without a sprite nothing changes, the old look included. True means a sprite was given, even if
// there is no renderer to show it.
bool WeaponPart::Wear(Ref<Sprite> sprite, const std::string& weaponName, int weaponLevel) {
  if (!sprite) return false;
  if (GetSpriteRenderer()) spriteRenderer->sprite = sprite;
  if (destroyedPart) destroyedPart->InitDebrisSprites(GetWeaponSide(), weaponName, weaponLevel);
  return true;
}

void WeaponPart::ScaleOrLeaveOut(bool hasSprite, float healthFactor) {
  if (hasSprite) {
    // Multiplies the current value, so it belongs once after each reset: 100 by 1.5 gives 150, and
    // a second call would give 225.
    currentComponentHelth *= healthFactor;
    return;
  }
  // Leaves quietly, without debris, sound or BrokenBase. RepairPart relies on the broken flag set
  // here to give up on a part that its reset has left out.
  object.SetActive(false);
  SetIsDestroyed(true);
}
