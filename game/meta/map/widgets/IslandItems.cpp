#include "game/data/records/level/IslandCompany.h"
#include "game/meta/map/MainMapController.h"
#include "runtime/object/SceneObject.h"

// What belongs over the islands of one road only, on a map that shows both.
class IslandItems : public Component {
 public:
  IslandCompany company = IslandCompany::Default;
  Ref<SceneObject> items;
  FIELDS(IslandItems, Component, company, items)

  void OnFrame() override {
    items->SetActive(MainMapController::instance && MainMapController::instance->CurrentCompany() == company);
  }
};
