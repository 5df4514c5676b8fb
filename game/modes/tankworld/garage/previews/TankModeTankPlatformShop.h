/*
 * Implements the platform, module and part interfaces of the tank with plain components, so that a
 * reskinner can walk from platform to modules to parts as it does in play. The lists are set in
 * the scene object, and the answers about state are constants, since nothing here starts up or
 * changes by itself. Only the suspension reacts to a level, by showing or hiding its springs.
 */
#pragma once
#include "game/combat/part/skin/IPart.h"
#include "game/modes/tank/player/ITankModeTankFacade.h"
#include "game/modes/tank/player/modules/ITankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModeTankModuleData.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

// A platform in the shop has the modules and parts of a real one, for the same reskinner, but nothing that moves or
// breaks.
namespace Logic::Global::GameMode::TankMode::TankShop {

class TankModeWeaponPartShop : public Component, public Part::ITankModeWeaponPart {
  FIELDS(TankModeWeaponPartShop, Component)

 public:
  std::string PartName() const override { return Part::ValidatePartName(Name()); }
  int SpriteIndexInAtlas() const override { return -1; }
  // The leading :: is needed, as inside this class the plain name means this method and not the
  // type.
  Ref<::SpriteRenderer> SpriteRenderer() const override { return Get<::SpriteRenderer>(); }
  Ref<SceneObject> GO() const override { return object; }
};

class TankModeTankModuleShop : public Component, public ITankModeTankModule {
 public:
  Ref<TankModeTankModuleData> data;
  std::vector<Ref<TankModeWeaponPartShop>> parts;
  FIELDS(TankModeTankModuleShop, Component, data, parts)

  Ref<TankModeTankModuleData> Data() const override { return data; }
  // Names the base outright: a plain Name() here would call itself without end.
  const std::string& Name() const override { return Component::Name(); }
  // Makes a new list of interface references, so adding to it does not change the module.
  std::vector<Ref<Part::ITankModeWeaponPart>> Parts() const override { return {parts.begin(), parts.end()}; }
  std::vector<Ref<ITankModeTankModuleExtension>> Extentions() const override { return {}; }
  bool IsInitializing() const override { return false; }
  // Ready from the start, so code that waits for a module to be set up goes straight on.
  bool IsInitialized() const override { return true; }
};

// Its first levels hang on springs.
class TankModeTankModuleShop_Suspension : public TankModeTankModuleShop, public ISuspensionModule {
 public:
  std::vector<Ref<SceneObject>> springRenderers;
  // The first level without springs: at 3, levels 0 to 2 show them and 3 and above hide them.
  int switchSuspensionOnLevel = 3;
  FIELDS(TankModeTankModuleShop_Suspension, TankModeTankModuleShop, springRenderers, switchSuspensionOnLevel)

  void UpdateSuspension(int upgradeLevel) override {
    for (const Ref<SceneObject>& spring : springRenderers) spring->SetActive(upgradeLevel < switchSuspensionOnLevel);
  }
};

// Marks a sub-weapon that is only on show.
class TankModeTankSubWeaponShop : public Component {
  FIELDS(TankModeTankSubWeaponShop, Component)
};

class TankModeTankPlatformShop : public Component, public ITankModeTankPlatform {
 public:
  std::vector<Ref<TankModeTankModuleShop>> modules;
  FIELDS(TankModeTankPlatformShop, Component, modules)

  std::vector<Ref<ITankModeTankModule>> Modules() const override { return {modules.begin(), modules.end()}; }
  // Joins the parts in the order of the modules: with 3 parts in the first and 2 in the second,
  // the list has 5 and the second module's begin at index 3. Each entry in modules has to be set,
  // as it is read without a check.
  std::vector<Ref<Part::ITankModeWeaponPart>> Parts() const override {
    std::vector<Ref<Part::ITankModeWeaponPart>> all;
    for (const Ref<TankModeTankModuleShop>& module : modules)
      all.insert(all.end(), module->parts.begin(), module->parts.end());
    return all;
  }
};

}  // namespace Logic::Global::GameMode::TankMode::TankShop
