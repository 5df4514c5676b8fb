#pragma once
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

// Takes the hits of its plates and of what they protect out of one pool of health, and sheds plates as that runs out.
class TankModeTankModule_Armour : public TankModeTankModule {
 public:
  Ref<TankModeTankModuleData_Armour> data;
  float initialHealth = 1000;
  float oneFrameDamageLimit = 200;  // more in one frame is softened: a blast hits many parts at once
  std::vector<Ref<WeaponPart>> protectedParts;
  FIELDS(TankModeTankModule_Armour, TankModeTankModule, data, initialHealth, oneFrameDamageLimit, protectedParts)

  Ref<TankModeTankModuleData> Data() const override { return data; }
  const std::vector<Ref<WeaponPart>>& ProtectedParts() const { return protectedParts; }
  float InitialHealthForCurrentUpgrade() const { return initialHealthForCurrentUpgrade; }
  float CurrentHealth() const { return currentHealth; }
  bool IsAlive() const;

  void ProtectParts(const std::vector<Ref<WeaponPart>>& more);
  void TakeDamage(float damage);  // counts at the end of the frame
  void TakeRawDamage(float rawDamage);

  void OnLateFrame() override;

 protected:
  void InternalInit(Ref<TankModeTankData> tankData, int level) override;

 private:
  void SetUpProtectedParts();
  void OnPartDamageValidation(WeaponPart& part, Logic::Part::DamageValidationArgs& args);
  void OnPartResetted(Ref<WeaponPart> part);
  void OnArmourPartRepaired(Ref<WeaponPart> part);

  float initialHealthForCurrentUpgrade = 0, currentHealth = 0;
  float initialArmourPartsHealth = 0;
  int initialArmoutPartsCount = 0;
  std::vector<Ref<WeaponPart>> armourParts;  // those that still stand
  bool hasDamage = false;
  float oneFrameSumDamage = 0;
};
