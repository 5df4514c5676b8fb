#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class ShopManager;
class ShopZoomHandle;

ENUM(ShopMode, Weapon = 0, Tank = 1)

// Dresses the shop for its mode. That is always the tank's, whatever a caller wishes: its one menu leads to all goods.
class ShopModeSwitcher : public Component {
 public:
  using ShopMode = ::ShopMode;

  Ref<ShopZoomHandle> zoomHandle;
  Ref<ShopManager> manager;
  std::vector<Ref<SceneObject>> weaponModeItems, tankModeItems;
  FIELDS(ShopModeSwitcher, Component, zoomHandle, manager, weaponModeItems, tankModeItems)

  Event<ShopMode> ShopModeChanged;
  bool IsInitialized = false;

  static ShopMode CurrentMode() { return ShopMode::Tank; }
  void SetCurrentMode(ShopMode) {}
  static ShopMode GetCurrentMode() { return CurrentMode(); }
  static void SetModeOutside(ShopMode) {}
  static void SetupDefaultShopMode() {}

  void OnCreated() override;
  void OnDestroyed() override { ShopModeChanged.Clear(); }

 private:
  void OnModeChanged(ShopMode mode);
  void PreviewClothes(ShopMode mode);
};
