/*
 * Offers a change of look for all modules, for one module or for the one with a given uid, through
 * an interface that the component beside the platform implements.
 */
#pragma once
#include "game/modes/tank/player/modules/ITankModeTankModule.h"
#include "runtime/object/Component.h"

class WeaponSpriteProvider;

class ITankModeTankPlatformReskinner {
 public:
  virtual ~ITankModeTankPlatformReskinner() = default;
  virtual void Initialize() = 0;
  virtual void Reskin(int upgrade) = 0;
  virtual void Reskin(ITankModeTankModule& module, int upgrade) = 0;
  virtual void Reskin(int moduleUid, int upgrade) = 0;
};
INTERFACE(ITankModeTankPlatformReskinner)

// Beside a platform: shows its modules at another level, without changing what they can do.
class TankModeTankPlatformReskinner : public Component, public ITankModeTankPlatformReskinner {
 public:
  FIELDS(TankModeTankPlatformReskinner, Component)

  void Initialize() override { GetOrCreateSpriteProvider(1); }
  void Reskin(int upgrade) override;
  void Reskin(ITankModeTankModule& module, int upgrade) override;
  void Reskin(int moduleUid, int upgrade) override;

  // A later Reskin would build the provider anew from the tank's data.
  void OnDestroyed() override { cachedProvider = nullptr; }

 private:
  WeaponSpriteProvider& GetOrCreateSpriteProvider(int upgrade);

  // Shared by all modules, so it stands at the level of the latest call, not at one level per
  // module.
  std::shared_ptr<WeaponSpriteProvider> cachedProvider;
};
