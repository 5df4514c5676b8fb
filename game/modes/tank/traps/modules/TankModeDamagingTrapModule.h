#pragma once
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/damage/CustomTag.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/modes/tank/traps/ITrapModule.h"
#include "runtime/content/Asset.h"
#include "runtime/object/Component.h"

class Body;
class EffectContactsReaction;
class TankModeTrapContactsDetector;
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
