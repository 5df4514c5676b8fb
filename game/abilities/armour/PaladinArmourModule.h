#pragma once
#include <memory>

#include "game/abilities/armour/ArmourModuleBase.h"
#include "game/characters/CharacterBase.h"
#include "game/core/caching/CachedValues.h"

class ArmourSettings_Paladin;
class DefaultTankMoverUserInputEvents;
class PlayerWeaponController;

// Once in a level its wearer's death doesn't count: he rises stronger, and a wave rolls over the field.
class PaladinArmourModule : public ArmourModuleBase {
  FIELDS(PaladinArmourModule, ArmourModuleBase)

 public:
  Ref<ArmourSettings_Paladin> Setting() const { return setting; }
  void Initialize(Ref<ArmourSettings_Paladin> newSetting, Logic::Character::CharacterBase& character);
  float HealthScaler() const;  // 1 until he has risen
  void CritDamage() { criticalEquipmentDestroyed = true; }
  void RestoreCritDamage() { criticalEquipmentDestroyed = false; }

  void OnStart() override;
  void OnDestroyed() override;

 private:
  void OnGameEnded(bool) { gameEnded = true; }
  void OnWeaponDestroyed(Ref<PlayerWeaponController>) { CritDamage(); }
  void ValidateDeath(Logic::Character::CharacterBase::DeathValidationEventArgs& verdict);
  static CachedValues MakePlayerInvulnerable();
  void HoldControls();
  void Rise(CachedValues vulnerability);
  void ReleaseControls();
  void StartDemolitionWave(std::function<void()> completion) const;

  bool gameEnded = false;
  bool criticalEquipmentDestroyed = false;
  Ref<ArmourSettings_Paladin> setting;
  std::shared_ptr<DefaultTankMoverUserInputEvents> tankInput;  // stops the tank while he is down
};

// The one resurrection that all paladins of a scene share.
class PaladinArmourModule_ReviveCountHolder : public Component {
  FIELDS(PaladinArmourModule_ReviveCountHolder, Component)

 public:
  int AvailableResurrectionCount = 1;

  static PaladinArmourModule_ReviveCountHolder& Instance();
  void OnCreated() override { instance = this; }

 private:
  static inline Ref<PaladinArmourModule_ReviveCountHolder> instance;
};
