#pragma once
#include "runtime/object/SceneObject.h"

enum class AssetBundleType : int;
class MapIslandData;

namespace MainMap {
// The plate at the end of a strip. It always shows the tank's table, and never a download.
class UnderConstructionEpisode : public Component {
 public:
  Ref<SceneObject> tableHolder, tankMOdeTableHolder, loadCanvasHolder;
  FIELDS(UnderConstructionEpisode, Component, tableHolder, tankMOdeTableHolder, loadCanvasHolder)

  void SetTablesStates(bool loadEnabled) {
    loadCanvasHolder->SetActive(loadEnabled);
    SetActiveTable(false);
  }
  void SetActiveTable(bool) {
    tableHolder->SetActive(false);
    tankMOdeTableHolder->SetActive(true);
  }
  void ActivateLoadObject(Ref<MapIslandData>) {}
  void ActivateLoadObject(AssetBundleType) {}
  void OnBundleUpdated() {}

  void OnCreated() override { SetTablesStates(false); }
};
}  // namespace MainMap
