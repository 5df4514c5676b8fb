#pragma once
#include "game/combat/part/skin/IPart.h"

class TankModeTankData;
class TankModeTankModule;
class TankModeTankModuleData;

// Beside a module: something that is set up with it.
class ITankModeTankModuleExtension {
 public:
  virtual ~ITankModeTankModuleExtension() = default;
  virtual void Initialize(TankModeTankModule& module, Ref<TankModeTankData> tankData, int upgradeLevel) = 0;
};
INTERFACE(ITankModeTankModuleExtension)

// A group of a tank's parts that is upgraded together, in a level or in the garage.
class ITankModeTankModule {
 public:
  virtual ~ITankModeTankModule() = default;
  virtual Ref<TankModeTankModuleData> Data() const = 0;
  virtual const std::string& Name() const = 0;
  virtual std::vector<Ref<Logic::Part::ITankModeWeaponPart>> Parts() const = 0;
  virtual std::vector<Ref<ITankModeTankModuleExtension>> Extentions() const = 0;
  virtual bool IsInitializing() const = 0;
  virtual bool IsInitialized() const = 0;
};
INTERFACE(ITankModeTankModule)

// One that has springs at some levels only.
class ISuspensionModule {
 public:
  virtual ~ISuspensionModule() = default;
  virtual void UpdateSuspension(int upgradeLevel) = 0;
};
INTERFACE(ISuspensionModule)
