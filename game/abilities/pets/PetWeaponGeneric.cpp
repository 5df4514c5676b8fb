/*
 * Runs a pet through its lives: it resets health and parts, times the shots, applies harm and
 * status effects, and ends the life when health runs out. A recharge draws a random time, waits,
 * sits out any freeze and calls OnWeaponRecharged. Fire, acid and the black hole all harm through
 * TakeDamage, so each of them can kill. Death goes through the controller, which calls back to
 * stop the effects and release projectiles before the object is switched off.
 */
#include "game/abilities/pets/PetWeaponGeneric.h"

#include "game/abilities/pets/PetDestroyedPart.h"
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetTargets.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/combat/contacts/kinds/PetContactsDetector.h"
#include "game/combat/damage/Suffering.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/IInitializator.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace {
const Logic::Global::PlayerPetsManager& OwnedPets() { return *Logic::Global::PlayerPetsManager::instance; }

Ref<SceneObject> HangEffect(EffectManager::EffectsType type, Transform& anchor) {
  Ref<SceneObject> effect = EffectManager::GetContinuosEffect(type, anchor.Position());
  if (auto control = effect->Get<ParticleEmitControl>()) control->InitializeParticle(GameSide::Player1);
  effect->transform.SetParent(anchor);
  // Local rotation is relative to the parent, so it is cleared after the effect is hung on its
  // anchor.
  effect->transform.SetLocalRotation({});
  return effect;
}
}  // namespace

void PetWeaponGeneric::OnEnabled() {
  EventManager::gameEnded.Add(this, &Self::GameEnded);
  EventManager::slowMotionStarted.Add(this, &Self::OnSlowMotionStarted);
  EventManager::slowMotionEnded.Add(this, &Self::OnSlowMotionEnded);
}

void PetWeaponGeneric::OnDisabled() {
  EventManager::gameEnded.Remove(this, &Self::GameEnded);
  EventManager::slowMotionStarted.Remove(this, &Self::OnSlowMotionStarted);
  EventManager::slowMotionEnded.Remove(this, &Self::OnSlowMotionEnded);
  StopMovingSound();
}

void PetWeaponGeneric::InitializeWeapon(PetWeaponController& holder) {
  controller = holder;
  // petParts must not be empty: the first part gives the sorting order, and OnPetDestroyed divides
  // by their number.
  SortingOrderLayer = petParts.front()->Get<SpriteRenderer>()->order;
  for (const Ref<PetPart>& part : petParts) part->Initialize(*this);
  ContactsDetector = Get<PetContactsDetector>();
  ContactsDetector->Initialize(*this);
  for (const auto& child : GetAllBelow<ChildToParentCollision>(Inactive::Include)) child->AddBaseController(this);
  // Only the first call stores the place, so initializing again after the pet has moved does not
  // shift the point that SpawnPet returns to.
  if (!initialPosition) initialPosition = transform.LocalPosition();
}

void PetWeaponGeneric::SpawnPet(Vector2 position) {
  transform.SetLocalPosition(*initialPosition);
  // Cleared before StartWeaponRecharge, which would otherwise time the first shot by the boosters
  // of the last life.
  cooldownMultipliers.Clear();
  PartMaterial = OwnedPets().GetItemPartsMaterial(OwnedPets().selectedPet, controller->upgradeId);
  IsDestroyed = IsFrozen = false;
  controller->transform.SetPosition(position);
  health = GetMaxHealth();
  for (const Ref<PetPart>& part : petParts) part->ResetPart();
  target = nullptr;
  StartWeaponRecharge();
  isGameEnded = false;
  StartMovingSound();
}

void PetWeaponGeneric::OnPetDestroyed() {
  if (IsDestroyed) return;
  // Raised before anything else, so harm that arrives during the death, or after it, does not
  // start it again. SpawnPet lowers it.
  IsDestroyed = true;
  Vector3 sum;
  for (const Ref<PetPart>& part : petParts) sum = sum + part->transform.Position();
  // The mean of the part positions, taken before the debris flies: parts at x 1, 2 and 6 give 3.
  LastDeathPosition = sum / static_cast<float>(petParts.size());
  for (const Ref<PetPart>& part : petParts) part->LaunchDebris();
  for (const Ref<PetPart>& part : petParts) part->PartDestroyed();
  controller->ReturnWeaponToPool();
  // Told last, because a listener that revives the pet at once would otherwise see it switched off
  // again by the return to the pool.
  BaseKilled(this);
}

void PetWeaponGeneric::CheckStuckedProjectiles() {
  // Projectiles below the pet would be switched off along with it, so they are let go first,
  // inactive ones included.
  for (const auto& projectile : GetAllBelow<Logic::Projectile::BaseProjectile>(Inactive::Include))
    projectile->CanStuck ? projectile->ProjectileUnstuck() : projectile->ReturnToPool();
}

// The box spans the positions of the pieces, not their sprites: pieces at (1, 4) and (3, 2) give
// corners (1, 2) and (3, 4). Without pieces the result is a default Rect.
Rect PetWeaponGeneric::DeathArea() const {
  std::optional<Vector2> low, high;
  for (const Ref<PetPart>& part : petParts)
    for (const Ref<PetDestroyedPart>& piece : part->destroyedPartsHolder->parts) {
      Vector2 place = piece->transform.Position();
      low = low ? Vector2{std::min(low->x, place.x), std::min(low->y, place.y)} : place;
      high = high ? Vector2{std::max(high->x, place.x), std::max(high->y, place.y)} : place;
    }
  return low ? Rect::Between(*low, *high) : Rect{};
}

float PetWeaponGeneric::GetMaxHealth() const {
  return OwnedPets().GetItemHpMultiplier(OwnedPets().selectedPet, controller->upgradeId) * maxHealth;
}

void PetWeaponGeneric::TakeDamage(float damage) {
  health -= damage;
  if (health <= 0) OnPetDestroyed();
}

void PetWeaponGeneric::Heal(float percentage) {
  // Read before SpawnPet, which fills the health and clears IsDestroyed. With a maximum of 200,
  // healing by 0.5 takes a living pet from 50 to 150 and brings a destroyed one back with 100.
  float before = IsDestroyed ? 0 : health;
  if (IsDestroyed) controller->SpawnPet();
  health = std::min(before + std::clamp(percentage, 0.0f, 1.0f) * GetMaxHealth(), GetMaxHealth());
}

bool PetWeaponGeneric::HasProjectileAlreadyHit(Logic::Projectile::BaseProjectile& relatedProjectile,
                                               ContactSource source) const {
  auto hit = hittedProjectiles.find(relatedProjectile.object.Id());
  return hit != hittedProjectiles.end() && hit->second.until > Time::real && hit->second.sources.contains(source);
}

void PetWeaponGeneric::OnProjectileHit(Logic::Projectile::BaseProjectile& relatedProjectile, ContactSource source) {
  RememberedHit& hit = hittedProjectiles[relatedProjectile.object.Id()];
  // A hit at 10 seconds is remembered until just before 12, in real time, so slow motion does not
  // stretch it. Another hit by the same projectile renews the time for all its sources.
  hit.until = Time::real + 2;
  hit.sources.insert(source);
}

void PetWeaponGeneric::OnStayChildCollision2D(SceneObject&, const Contact& contact) {
  if (contact.other) ContactsDetector->OnChildObjectDetectObject(*contact.other);
}

void PetWeaponGeneric::SetOnFire(float duration, float damage) {
  bool burns = PartMaterial == WeaponPartMaterial::Wood || PartMaterial == WeaponPartMaterial::Snow;
  // A second fire neither prolongs nor strengthens the one that burns.
  if (IsOnFire || !burns || !object.IsActive()) return;
  IsOnFire = true;
  fireEffect = HangEffect(EffectManager::EffectsType::FireOnCatapult, transform);
  fireEffectRoutine = StartRoutine(Suffer(
      duration, damage, HarmPace::OfTheGame, [this](float harm) { TakeDamage(harm); }, [this] { DisableFire(); }));
}

void PetWeaponGeneric::SetUnderAcid(float duration, float damage) {
  if (IsUnderAcid || !object.IsActive()) return;
  IsUnderAcid = true;
  Ref<Transform> anchor = EffectsParent();
  // Acid works on every material, and falls back to the pet's own transform when EffectsParent
  // gives nothing.
  acidEffect = HangEffect(EffectManager::EffectsType::AcidOnCatapult, anchor ? *anchor : transform);
  acidEffectRoutine = StartRoutine(Suffer(
      duration, damage, HarmPace::OfTheGame, [this](float harm) { TakeDamage(harm); }, [this] { DisableAcid(); }));
}

void PetWeaponGeneric::SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition) {
  if (IsUnderBlackHoleEffect || !object.IsActive()) return;
  IsUnderBlackHoleEffect = true;
  auto crumble = [this, projectilePosition](float harm) {
    // The reach is asked for at each portion of harm, so it follows the pet and the hole as they
    // move. A harm of 10 at a reach of 0.5 costs 5 health.
    TakeDamage(harm * ReachOfBlackHole(projectilePosition, transform));
  };
  blackHoleEffectRoutine =
      StartRoutine(Suffer(duration, damage, HarmPace::OfTheGame, crumble, [this] { IsUnderBlackHoleEffect = false; }));
}

void PetWeaponGeneric::DisableFire() {
  IsOnFire = false;
  ParticleEmitControl::LetDieDown(fireEffect);
}

void PetWeaponGeneric::DisableAcid() {
  IsUnderAcid = false;
  ParticleEmitControl::LetDieDown(acidEffect);
}

void PetWeaponGeneric::DisableWeaponEffects() {
  // A deadly portion of harm gets here from inside its own routine, through TakeDamage and
  // OnPetDestroyed. The flags are then cleared directly, without relying on the closing callbacks
  // of stopped routines.
  for (RoutineHandle* effect : {&fireEffectRoutine, &acidEffectRoutine, &blackHoleEffectRoutine}) effect->Stop();
  DisableFire();
  DisableAcid();
  IsUnderBlackHoleEffect = false;
}

void PetWeaponGeneric::SetFrozen(float duration, bool, bool, bool) { OnPetFrozen(duration); }

void PetWeaponGeneric::OnPetFrozen(float duration) {
  IsFrozen = true;
  for (const Ref<PetPart>& part : petParts) part->SetPartFrozen();
  // A new freeze replaces the old thaw instead of adding to it: 5 seconds, followed after 1 second
  // by a freeze of 2, end at 3.
  frozenRoutine.Stop();
  if (object.IsActive()) frozenRoutine = StartRoutine(ThawAfter(duration));
}

Routine PetWeaponGeneric::ThawAfter(float duration) {
  co_await Seconds(duration);
  for (const Ref<PetPart>& part : petParts) part->SetPartUnFrozen();
  OnPetUnfrozen();
}

void PetWeaponGeneric::StartWeaponRecharge() {
  rechargeRoutine.Stop();
  // The old routine is stopped first, so a call midway starts the count afresh and does not lead
  // to two shots.
  rechargeRoutine = StartRoutine(Recharge());
}

Routine PetWeaponGeneric::Recharge() {
  // A draw of 1.5 with factors 0.8 and 0.5 gives 0.6 seconds. The multipliers are read once, so a
  // booster added during the wait counts from the next recharge.
  float seconds = Random::Shared().Range(rechargeTime.at(0), rechargeTime.at(1)) * OwnedPets().GetShootSpeedPerLevel() *
                  cooldownMultipliers.Multiplier();
  co_await WaitForThaw();
  co_await WaitAtOwnPace(seconds);
  // A freeze that begins during the count does not stop it, but holds back the shot until the
  // thaw.
  co_await WaitForThaw();
  OnWeaponRecharged();
}

Routine PetWeaponGeneric::WaitAtOwnPace(float seconds) {
  co_await WaitForSecondsScaled(seconds, &GetIgnoreSlowmoScaler);
}

Routine PetWeaponGeneric::WaitForThaw() {
  co_await Until([this] { return !IsFrozen; });
}

bool PetWeaponGeneric::CanShoot() const { return InputManager::Instance().IsInputActive() && !isGameEnded; }

Routine PetWeaponGeneric::SearchTarget() {
  while (!IsTargetFound()) {
    // An active target is kept; otherwise a pick is tried once a second. After the game has ended
    // the target is cleared and the search gives up.
    target = isGameEnded ? nullptr : PetTargets::Pick();
    if (isGameEnded) co_return;
    if (!IsTargetFound()) co_await Seconds(1);
  }
}

void PetWeaponGeneric::InitProjectile(SceneObject& projectile) {
  for (const auto& step : projectileInitializators) step->Init(projectile);
}

void PetWeaponGeneric::StartMovingSound() {
  if (!soundActivator.IsRunning() && object.IsActive()) soundActivator = StartRoutine(SoundAtFullSpeed());
}

Routine PetWeaponGeneric::SoundAtFullSpeed() {
  // A pet that appears in slow motion stays silent until time runs at full speed again.
  co_await Until([] { return Time::scale >= 1; });
  SoundsManager::PlaySound(movingSound, InstanceId(), SoundRepeat::Loop,
                           {.volume = movingSoundVolume, .maxAmountOnScene = 1});
}

void PetWeaponGeneric::StopMovingSound() {
  SoundsManager::StopSound(movingSound, InstanceId());
  // Stops a start that is still waiting, or the loop would begin after the pet is gone.
  soundActivator.Stop();
}

float PetWeaponGeneric::GetIgnoreSlowmoScaler() { return PauseStack::SlowmoInverceScaler(); }

void PetWeaponGeneric::OnSlowMotionStarted() { StartIgnoreSlowmo(ignoreSlowmoScaler = GetIgnoreSlowmoScaler()); }

// Passes on the scaler stored at the start, so the same value can be undone: a start with 4 ends
// with 4, and the field returns to 1.
void PetWeaponGeneric::OnSlowMotionEnded() { StopIgnoreSlowmo(std::exchange(ignoreSlowmoScaler, 1)); }
