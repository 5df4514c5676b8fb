#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankModule;

// What the shop and rewards do to a module of the garage.
// Least form: knows its module.
class TankModuleShopActions {
 public:
  explicit TankModuleShopActions(TankModule& module) : module(module) {}

 private:
  TankModule& module;
};
}  // namespace Logic::Global::GameMode::TankMode
