#pragma once
#include <map>

#include "runtime/object/SceneObject.h"

class Text;
namespace Pooling {
class ObjectPool;
}

namespace IngameDebug::Pooling {

// A table of the pools made since its creation, with how many of their objects rest and how many are in play.
class ObjectsPoolsDebugger : public Component {
 public:
  using Pool = ::Pooling::ObjectPool;

  Ref<Transform> parent;
  Ref<SceneObject> rowTemplate;  // a child of the parent
  std::string titleName = "pool-title", destroyName = "destroy-on-load", inPoolName = "in-pool", inUseName = "in-use";
  FIELDS(ObjectsPoolsDebugger, Component, parent, rowTemplate, titleName, destroyName, inPoolName, inUseName)

  void PoolCreeated(Pool& pool);
  void Clened(const std::vector<Pool*>& pools);  // those that remain

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  static std::string& Cell(Transform& row, const std::string& name);
  void ShowCounts(Pool& pool, Ref<SceneObject>);
  void SortRows();

  std::map<Pool*, Ref<SceneObject>> presenters;
};

}  // namespace IngameDebug::Pooling
