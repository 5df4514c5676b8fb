#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Component.h"

// The mark on a button, tab or cell behind which something new waits.
class ShopItemsMonitorView : public Component {
 public:
  Ref<SceneObject> indicatorObject;
  bool dynamicSetup = true;                       // it waits to be told what to watch
  std::vector<ShopPanelDataType> monitoredTypes;  // none: all
  std::optional<int> indexToMonitor;              // only this good of the first kind
  FIELDS(ShopItemsMonitorView, Component, indicatorObject, dynamicSetup, monitoredTypes, indexToMonitor)

  void SetMonitoredType(ShopPanelDataType newType, std::optional<int> targetIndex = std::nullopt);
  void CheckMonitoredItems();
  void OnUnlockStateChanged(std::optional<ShopPanelDataType> dataType);

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Begin();
  bool WatchesSomethingNew() const;

  bool isInitialized = false;
};
