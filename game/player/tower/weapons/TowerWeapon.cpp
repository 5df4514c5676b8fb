/*
 * Carries a tower weapon through its whole life: mounting, shooting in turn with its controller,
 * taking harm, breaking apart and being repaired. InitWeapon has to come first, since later calls
 * use the tower and the controller it finds, mostly without checks. A shot ends in WeaponShooted,
 * whose clip leads to WeaponLoaded, which asks the controller for the next one. Harm arrives in
 * WeaponHit, which spends it on the shields or on the weapon's own health. Death detaches the
 * weapon and hides it after a delay, and Repair has to undo each of these steps.
 */
#include "game/player/tower/weapons/TowerWeapon.h"

#include "game/combat/damage/Suffering.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/IInitializator.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerDependency.h"
#include "game/player/tower/TowerEffects.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Towers {

namespace {

// Walks down from block to block. A block already in the list ends its branch, so supports shared
// by two blocks appear once and a ring of references cannot recurse forever.
void CollectSupports(const TowerDependency& link, std::vector<Ref<TowerPart>>& blocks) {
  if (std::ranges::count(blocks, link.Part())) return;
  blocks.push_back(link.Part());
  for (const Ref<TowerDependency>& below : link.BackReferences()) CollectSupports(*below, blocks);
}

}  // namespace

void TowerWeapon::OnCreated() {
  if (parts.empty()) parts = GetAllBelow<TowerWeaponPart>(Inactive::Include);
}

void TowerWeapon::OnEnabled() { EventManager::gameEnded.Add(this, &TowerWeapon::GameEnded); }

void TowerWeapon::OnDisabled() {
  EventManager::gameEnded.Remove(this, &TowerWeapon::GameEnded);
  // A delayed animator switch-off still waiting is dropped with the rest.
  delayTween.Kill();
}

// A fallen shield is no longer below it.
void TowerWeapon::OnDestroyed() {
  // Shields still below the weapon are destroyed along with it. One that OnPartDestroyed has set
  // free would outlive it, so it is destroyed here.
  for (const Ref<TowerWeaponPart>& shield : shieldParts)
    if (shield && !shield->transform.IsBelow(transform)) Destroy(Ref(shield->object));
}

// The parts join in TakePost before the controller is set up, so InitializeControl already finds
// them with health and a parent weapon. The animator stays off until StartWeaponShooting. Steps
// for projectiles must be added after this call, because it empties their list.
void TowerWeapon::InitWeapon(Tower& tower, int index) {
  projectileInitializators.clear();
  autoShoot = false;
  slotIndex = index;
  animatorController = Get<Animator>();
  if (animatorController) animatorController->SetEnabled(false);
  TakePost(tower);
  towerWeaponController = GetBelow<ITowerWeaponController>();
  towerWeaponController->InitializeControl(*this);
  // No routine: the player's weapon is switched off between its set-up and its spawn, and that would end one.
  CallAfter(0.1f, Clock::Game, this, [this] {
    // The weapon may have been killed during the short wait, and a dead one must not become active
    // again.
    if (!isKilled) StartWeaponShooting();
  });
  for (const Ref<TowerWeaponPart>& shield : shieldParts) {
    if (!shield) continue;
    shield->object.SetActive(true);
    View::ObjectDisabler::Of(shield->object);
  }
}

// Must run while the weapon hangs on its mount: the parent noted here is where RepairParts puts it
// back after BreakApart has detached it.
void TowerWeapon::TakePost(Tower& tower) {
  initialParent = transform.Parent();
  parentTower = tower;
  GameSide = ::GameSide::Player1;
  weaponHP = maxWeaponHP;
  isKilled = IsActive = false;
  for (const Ref<TowerWeaponPart>& part : parts) part->Join(*this);
}

void TowerWeapon::GameEnded(bool) {
  if (towerWeaponController) towerWeaponController->StopShooting();
}

bool TowerWeapon::AnimatorHas(std::string_view parameter) const {
  return animatorController && animatorController->Has(parameter, AnimationController::Kind::Truth);
}

// With a Prepare parameter the crew first gets up, and CharacterReady is not called from here.
// Without one, or without an animator, the crew counts as ready at once.
void TowerWeapon::StartWeaponShooting() {
  IsActive = true;
  if (animatorController) animatorController->Set("Recharge", false);
  if (AnimatorHas("Prepare")) {
    animatorController->Set("Prepare", true);
    animatorController->Play("archer_old_sitting_to_idle", 0, 0.0f);
  } else {
    CharacterReady();
  }
  // Comes after CharacterReady, whose delayed step switches an animator that has Recharge off
  // again 0.2 seconds later.
  if (animatorController) animatorController->SetEnabled(true);
}

void TowerWeapon::CharacterReady() {
  StopAnimatorSoon("Prepare");
  towerWeaponController->PrepareNextShoot();
}

// Without an animator there is no reloading clip, so nothing here leads on to the next shot.
void TowerWeapon::WeaponShooted() {
  if (!animatorController) return;
  animatorController->Set("Recharge", true);
  animatorController->Play("archer_old_charge", 0, 0.0f);
  animatorController->SetEnabled(true);
}

void TowerWeapon::WeaponLoaded() {
  StopAnimatorSoon("Recharge");
  towerWeaponController->PrepareNextShoot();
}

// An archer's arms are turned by his aiming, which a running clip would undo.
void TowerWeapon::StopAnimatorSoon(const char* parameter) {
  if (!animatorController) return;
  // Runs on the real clock, so the wait does not follow the pace of game time.
  delayTween = CallAfter(0.2f, Clock::Real, this, [this, parameter] {
    if (!AnimatorHas("Recharge")) return;
    animatorController->Set(parameter, false);
    animatorController->SetEnabled(false);
  });
}

// The deck is dealt with before the added steps run, and empty entries among them are skipped.
void TowerWeapon::InitProjectile(SceneObject& projectile) {
  PassDeck(projectile);
  for (const auto& step : projectileInitializators)
    if (step) step->Init(projectile);
}

// Whoever throws from the upper balcony swings his arm up to the deck, into which an axe would stick at once.
void TowerWeapon::PassDeck(const SceneObject& projectile) const {
  Ref<Transform> deck = parentTower ? parentTower->transform.Find("Platform") : nullptr;
  Ref<Collider> planks = deck ? deck->Get<Collider>() : nullptr;
  if (!planks) return;
  // Inactive colliders are included, as one that is switched on later in the flight would meet the
  // deck too.
  for (const Ref<Collider>& own : projectile.GetAllBelow<Collider>(Inactive::Include)) own->Ignore(*planks);
}

// One projectile can touch several pieces, so it remembers this weapon's Id and counts once. Harm
// without a source, such as fire, acid or falling debris, skips that check and counts each time.
void TowerWeapon::WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) {
  if (auto projectile = hitForce > 0 && source ? source->Get<Projectile::BaseProjectile>() : nullptr) {
    if (projectile->IsHittedInObject(Id())) return;
    projectile->HitInObject(Id());
  }
  if (isKilled || (parentTower->CheckShieldActive() && !isPenetration)) return;
  if (IsAnyShieldPartDestroyed()) {
    weaponHP -= hitForce;
    if (weaponHP <= 0) WeaponDestroyed();
    return;
  }
  // Each shield takes the full force, and what exceeds its health is lost. A shield with 20 left
  // that is hit by 50 falls, and the weapon loses nothing. The next hit of 50 takes a weapon with
  // 100 down to 50.
  for (const Ref<TowerWeaponPart>& shield : shieldParts)
    if (shield) shield->HitInPart(hitForce);
}

// A shield marked isShieldDisable counts as fallen. HitInPart ignores hits on such a shield, so
// they would otherwise vanish instead of reaching the weapon.
bool TowerWeapon::IsAnyShieldPartDestroyed() const {
  return shieldParts.empty() || std::ranges::any_of(shieldParts, [](const auto& shield) {
           return shield && (shield->isShieldDisable || shield->IsDestroyed());
         });
}

bool TowerWeapon::IsHitInShieldPart(const TowerWeaponPart& hitPart) const {
  return std::ranges::any_of(shieldParts, [&](const auto& shield) { return shield.Get() == &hitPart; });
}

bool TowerWeapon::IsAnyPartsFrozen() const {
  return std::ranges::any_of(parts, [](const auto& part) { return part && part->IsFrozen() && !part->IsDestroyed(); });
}

// Just the first shield is detached, so that it drops by itself. Any other stays in place, though
// its fall opens the weapon to hits as well.
void TowerWeapon::OnPartDestroyed(TowerWeaponPart& part) {
  if (shieldParts.empty() || shieldParts.front().Get() != &part) return;
  part.transform.SetParent(nullptr);
  View::ObjectDisabler::Of(part.object)->EnableClearing(-1);
}

void TowerWeapon::TowerDestroyed() {
  if (isKilled) return;
  // ComeLoose frees kinematic bodies but leaves static ones alone, so those would stay hanging in
  // the air without this.
  for (const Ref<TowerWeaponPart>& part : parts)
    if (Ref<Body> body = part->GetRigidbody(); body && body->Kind() == BodyKind::Static)
      body->SetKind(BodyKind::Dynamic);
  WeaponDestroyed();
}

void TowerWeapon::WeaponDestroyed() {
  if (isKilled) return;
  autoShooter.Stop();
  // Set before anything else happens, so a second call made during the collapse returns at once.
  // autoShoot tells Repair that shooting has to be started again.
  isKilled = autoShoot = true;
  IsActive = false;
  // ItWasKilled is set further down, in FireKilldEvent. The first death is therefore reported to
  // the inventory, and a death after a repair is not.
  if (!InitController::UseBonusLevelOverridedSettings() && !ItWasKilled)
    Global::PlayerTowerManager::instance->WeaponDestroyed(slotIndex);
  towerWeaponController->StopShooting();
  towerWeaponController->Kill();
  BreakApart();
  if (!deathSoundName.empty()) SoundsManager::PlaySound(deathSoundName);
}

// The event comes last, so its listeners find the weapon already detached, loose and free of fire
// and acid.
void TowerWeapon::BreakApart() {
  DisableAcid();
  DisableFire();
  transform.SetParent(nullptr);
  ActivateRagdoll();
  FireKilldEvent();
}

void TowerWeapon::ActivateRagdoll() {
  if (animatorController) animatorController->SetEnabled(false);
  for (const Ref<TowerWeaponPart>& part : parts)
    if (part) part->ComeLoose();
  // A fallen shield is no longer below the weapon and has to be hidden separately. The handle is
  // kept so that Repair can call this off.
  disabler = InvokeDelayed(this, 5, [this] {
    for (const Ref<TowerWeaponPart>& shield : shieldParts)
      if (shield) shield->object.SetActive(false);
    object.SetActive(false);
  });
}

void TowerWeapon::FireKilldEvent() {
  ItWasKilled = true;
  Guarded("TowerWeapon::Killed", [this] { Killed(this); });
}

// While acid is on, another splash neither prolongs nor strengthens it. Fire is tracked apart, so
// both can burn down the health together.
void TowerWeapon::SetUnderAcid(float duration, float damage) {
  if (acid.isOn || isKilled || !object.IsActive() || parentTower->HasShield()) return;
  Catch(acid, AttachEffect(EffectManager::EffectsType::AcidOnCatapult, transform), duration, damage);
}

void TowerWeapon::SetUnderFire(float duration, float damage) {
  if (fire.isOn || isKilled || !object.IsActive() || parentTower->CheckShieldActive()) return;
  Catch(fire, AttachEffect(EffectManager::EffectsType::FireOnCatapult, transform), duration, damage);
}

void TowerWeapon::Catch(Ailment& ailment, Ref<SceneObject> effect, float duration, float damage) {
  ailment = {true, effect, {}};
  // The first harm may kill the weapon inside StartRoutine. Cure then runs through BreakApart
  // while ailment.damage is still empty, and the handle is stored only afterwards. That is why
  // isOn is set beforehand and checked again below.
  ailment.damage = StartRoutine(Suffer(
      duration, damage, HarmPace::Unslowed, [this](float harm) { WeaponHit(harm, false, nullptr); },
      [this, &ailment] { Cure(ailment); }));
  if (!ailment.isOn) ailment.damage.Stop();  // its first moment was the end
}

// Also reached for ailments that are not on, since BreakApart cures both without asking.
void TowerWeapon::Cure(Ailment& ailment) {
  ailment.isOn = false;
  ParticleEmitControl::LetDieDown(ailment.effect);
  ailment.damage.Stop();
}

void TowerWeapon::Repair(float healthPercentage, float towerHealthPercentage) {
  bool wasKilled = isKilled;
  RapairedEventArgs repair{this, {}};
  // Gathered before any block is repaired, because the search looks at whether the carrying block
  // is destroyed.
  if (wasKilled) repair.parts = FallenSupports();
  for (const Ref<TowerPart>& block : repair.parts) block->RepairBySkill(towerHealthPercentage);
  if (ParentTowerPart && ParentTowerPart->relatedSlot) ParentTowerPart->relatedSlot->object.SetActive(true);
  // Otherwise the switch-off planned at death would hide the weapon again after its repair.
  disabler.Stop();
  RepairParts(healthPercentage, wasKilled);

  GameSide = ::GameSide::Player1;
  // A dead weapon starts from 0, however far below it had sunk. With a maximum of 100 and a repair
  // of 50, one killed at -20 gets 50, one at 30 gets 80 and one at 70 stops at 100.
  weaponHP = std::min(maxWeaponHP, (wasKilled ? 0 : weaponHP) + maxWeaponHP * healthPercentage / 100);
  ShowHealth();
  if (wasKilled) {
    if (animatorController) animatorController->SetEnabled(false);
    isKilled = IsActive = false;
  }
  if (towerWeaponController) towerWeaponController->Repair();
  // True only after a death, so repairing a living weapon does not disturb its shooting.
  if (std::exchange(autoShoot, false)) {
    autoShooter.Stop();
    autoShooter = InvokeDelayed(this, 0.1f, [this] { StartWeaponShooting(); });
  }
  if (wasKilled) Repaired(repair);
}

// Empty while the carrying block stands. Otherwise it holds that block and all that its links lead
// down to, whether those have fallen or not.
std::vector<Ref<TowerPart>> TowerWeapon::FallenSupports() const {
  if (!ParentTowerPart || !ParentTowerPart->IsDestroyed) return {};
  Ref<TowerDependency> link = ParentTowerPart->Get<TowerDependency>();
  if (!link) return {ParentTowerPart};
  std::vector<Ref<TowerPart>> blocks;
  CollectSupports(*link, blocks);
  return blocks;
}

// Shields are left out of the first pass because they would gain twice. One with 20 of 100,
// repaired by 30 percent, would end at 80 instead of 50.
void TowerWeapon::RepairParts(float healthPercentage, bool forced) {
  for (const Ref<TowerWeaponPart>& part : parts)
    if (part && !IsHitInShieldPart(*part)) part->Repair(healthPercentage, forced);
  transform.SetParent(initialParent);
  object.SetActive(true);
  for (const Ref<TowerWeaponPart>& shield : shieldParts) {
    if (!shield) continue;
    shield->Repair(healthPercentage, forced);
    shield->object.SetActive(true);
    // Takes back the clearing that OnPartDestroyed switched on for a fallen shield.
    View::ObjectDisabler::Of(shield->object)->DisableClearing();
  }
}

}  // namespace Logic::Towers
