/*
 * Deals contact damage to the tank's parts while they touch a trap. The detector's reports are
 * narrowed to trigger contacts of the Player1 side; the first touch costs damage by speed, and the
 * part joins hittedParts. One routine serves the whole list: the first entry starts it, it hurts
 * what is listed at fixed intervals, and it ends when the list is empty. Since the list has an
 * entry for each touching collider, entries and exits have to stay paired. The upgrade picks the
 * model that gives the figures.
 */
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/damage/CustomTag.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/reactions/EffectContactsReaction.h"
#include "game/core/util/Logger.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/player/weapon/PlayerTankWeapon.h"
#include "game/modes/tank/traps/ITrapModule.h"
#include "game/modes/tank/traps/TankModeTrapContactsDetector.h"
#include "runtime/content/Asset.h"
#include "runtime/object/Component.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"

class WeaponPart;

class TankModeDamagingTrapModuleModel : public Asset {
 public:
  float velocityDamageMultiplier = 3;  // at the first touch, for each unit of speed
  float fixedDamage = 20;              // at once, and then every so many seconds:
  float fixedDamageTime = 1.5f;
  FIELDS(TankModeDamagingTrapModuleModel, Asset, velocityDamageMultiplier, fixedDamage, fixedDamageTime)
};

// Hurts each part of the tank that enters the trap's trigger: the faster the more, and on for as long as it stays.
class TankModeDamagingTrapModule : public Component, public ITrapModule, public IDamageSource, public IDamageSourceTag {
 public:
  std::vector<Ref<TankModeDamagingTrapModuleModel>> models;  // one for each upgrade
  Ref<EffectContactsReaction> imposeEffect;
  FIELDS(TankModeDamagingTrapModule, Component, models, imposeEffect)

  void OnPlayerPartTouchTrap(float speed, WeaponPart& part);
  void OnPlayerLeaveTrap(WeaponPart& part);
  void DisableFixedDamageTimer() { fixedDamageTimer.Stop(); }
  void OnTrapDestroyed() override { DisableFixedDamageTimer(); }

  bool IsModuleEnabled() const override { return Enabled(); }
  void SetModuleEnabled(bool on) override { SetEnabled(on); }
  int Upgrade() const override { return upgrade; }
  void SetUpgrade(int level) override { upgrade = level; }
  // at() throws for an upgrade that has no model, and for a negative one too, which the cast turns
  // into a huge index.
  const TankModeDamagingTrapModuleModel& CurrentModel() const { return *models.at(static_cast<size_t>(upgrade)); }
  Ref<TankModeTrapContactsDetector> ContactsDetector() const { return contactsDetector; }
  float Speed() const;  // of the trap itself
  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance);
  void OnLostContactWeaponPart(ContactSource source, WeaponPart& part);
  Routine FixedDamageTimer();
  void HurtWhatTouches();
  void ForgetOnce(Ref<WeaponPart> part);

  int upgrade = 0;
  RoutineHandle fixedDamageTimer;
  std::vector<Ref<WeaponPart>> hittedParts;  // once for each collider that touches
  Ref<TankModeTrapContactsDetector> contactsDetector;
  Ref<Body> rigidbody2D;
  Logic::Additional::CustomTagging::CustomTag tags{{"GroundTrap", "Contact"}};
};

void TankModeDamagingTrapModule::OnCreated() {
  contactsDetector = Get<TankModeTrapContactsDetector>();
  rigidbody2D = Get<Body>();
  if (imposeEffect) imposeEffect->ResetVariables();
}

void TankModeDamagingTrapModule::OnEnabled() {
  contactsDetector->OnDetectWeaponPartAction.Add(this, &Self::OnDetectWeaponPart);
  contactsDetector->OnLostContactWeaponPartAction.Add(this, &Self::OnLostContactWeaponPart);
}

void TankModeDamagingTrapModule::OnDisabled() {
  if (!contactsDetector) return;
  contactsDetector->OnDetectWeaponPartAction.Remove(this, &Self::OnDetectWeaponPart);
  contactsDetector->OnLostContactWeaponPartAction.Remove(this, &Self::OnLostContactWeaponPart);
}

// A trap without a body counts as standing still.
float TankModeDamagingTrapModule::Speed() const { return rigidbody2D ? rigidbody2D->Velocity().Length() : 0; }

void TankModeDamagingTrapModule::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float) {
  if (source != ContactSource::HitTrigger || part.GetWeaponSide() != GameSide::Player1) return;
  auto weapon = part.WeaponBase();
  // The speed is that of the whole tank, taken from the PlayerTankWeapon above the part's weapon.
  // Without one the touch is logged and does no damage.
  if (auto tank = weapon->GetAbove<PlayerTankWeapon>()) return OnPlayerPartTouchTrap(tank->Speed(), part);
  Dev::Logger::LogError(
      "Touch part with game side 1, but tank weapon component not found " + weapon->WeaponController()->Name(),
      part.object);
}

void TankModeDamagingTrapModule::OnPlayerPartTouchTrap(float speed, WeaponPart& part) {
  if (!Enabled()) return;
  if (imposeEffect) imposeEffect->OnDetectWeaponPart(part);
  // The speeds are added as plain magnitudes, whichever way each is moving: a tank at 5 and a trap
  // at 2, with a multiplier of 3, give 21.
  part.PartHit(this, CurrentModel().velocityDamageMultiplier * (speed + Speed()), false, false);
  hittedParts.push_back(part);
  // The entry that makes the list non-empty starts the routine; later ones join its next round
  // instead of starting a second.
  if (hittedParts.size() == 1) fixedDamageTimer = StartRoutine(FixedDamageTimer());
}

Routine TankModeDamagingTrapModule::FixedDamageTimer() {
  // With a fixedDamageTime of 1.5, the listed parts are hurt at 0, 1.5 and 3 s, and so on. The
  // list is tested after each round, so the routine ends by itself once the last part has broken.
  for (HurtWhatTouches(); !hittedParts.empty(); HurtWhatTouches()) co_await Seconds(CurrentModel().fixedDamageTime);
}

// Over a copy: what breaks leaves the trap at once.
void TankModeDamagingTrapModule::HurtWhatTouches() {
  // A part that touches with two colliders is listed twice, and so is hurt twice in a round.
  for (const Ref<WeaponPart>& part : std::vector(hittedParts)) {
    if (part) part->PartHit(this, CurrentModel().fixedDamage, false, false);
    // A part that is gone, broken or inactive is dropped here without waiting for its exit to be
    // reported.
    if (!part || part->IsDestroyed() || !part->object.IsActive()) ForgetOnce(part);
  }
}

void TankModeDamagingTrapModule::OnLostContactWeaponPart(ContactSource source, WeaponPart& part) {
  if (source == ContactSource::HitTrigger) OnPlayerLeaveTrap(part);
}

void TankModeDamagingTrapModule::OnPlayerLeaveTrap(WeaponPart& part) {
  if (!Enabled()) return;
  ForgetOnce(part);
  // While another entry remains, the timer runs on without starting its interval afresh.
  if (hittedParts.empty()) DisableFixedDamageTimer();
}

void TankModeDamagingTrapModule::ForgetOnce(Ref<WeaponPart> part) {
  // Takes out one entry only, so a part with two colliders in the trap stays listed until the
  // second leaves. A part that is not listed is ignored, as when it broke and was dropped before
  // its exit was reported.
  if (auto entry = std::ranges::find(hittedParts, part); entry != hittedParts.end()) hittedParts.erase(entry);
}
