/*
 * Listens to ObjectPools and keeps one row per pool in presenters, keyed by the address of the
 * pool. A new pool gets a copy of the template, and from then on its Got and Returned events
 * refresh the counts in that row. Cells are found by the names of child objects, so the four name
 * fields must match the template. The cells also hold the sort keys: SortRows reads them back.
 */
#include <map>

#include "game/core/extensions/TransformExtensions.h"
#include "game/core/pools/ObjectPools.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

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

void ObjectsPoolsDebugger::PoolCreeated(Pool& pool) {
  Ref<SceneObject> row = Copy(rowTemplate, parent);
  row->SetActive(true);
  Cell(row->transform, titleName) = pool.Prefab()->Name();
  Cell(row->transform, destroyName) = pool.DestroyOnLoad() ? "True" : "False";
  // Both stay at 0 until the first event of the pool brings real counts.
  Cell(row->transform, inPoolName) = Cell(row->transform, inUseName) = "0";
  pool.Got.Add(this, &Self::ShowCounts);
  pool.Returned.Add(this, &Self::ShowCounts);
  SortRows();
  Destroy(std::exchange(presenters[&pool], row));  // that of a pool which had the same address
}

void ObjectsPoolsDebugger::Clened(const std::vector<Pool*>& pools) {
  // The keys are compared as addresses and not dereferenced, so a pool may already be gone when
  // its row is dropped.
  std::erase_if(presenters, [&](const auto& entry) {
    bool isGone = std::ranges::count(pools, entry.first) == 0;
    if (isGone) Destroy(entry.second);
    return isGone;
  });
}

void ObjectsPoolsDebugger::OnCreated() {
  ObjectPools::Created.Add(this, &Self::PoolCreeated);
  ObjectPools::Clean.Add(this, &Self::Clened);
}

void ObjectsPoolsDebugger::OnDestroyed() {
  ObjectPools::Created.Remove(this, &Self::PoolCreeated);
  ObjectPools::Clean.Remove(this, &Self::Clened);
}

// Gives the text itself, to be read or assigned. The row needs a child of that name with a Text on
// it.
std::string& ObjectsPoolsDebugger::Cell(Transform& row, const std::string& name) {
  return FindDeepChildB(row, name)->Get<Text>()->text;
}

void ObjectsPoolsDebugger::ShowCounts(Pool& pool, Ref<SceneObject>) {
  auto entry = presenters.find(&pool);
  // Clened drops rows without removing the listeners from their pools, so an event from a pool
  // with no row ends here.
  if (entry == presenters.end()) return;
  Transform& row = entry->second->transform;
  Cell(row, inPoolName) = std::to_string(pool.ReleacedInstancesCount());
  // With 12 objects created and 5 of them at rest, the row shows 5 and 7.
  Cell(row, inUseName) = std::to_string(pool.CreatedInstancesCount() - pool.ReleacedInstancesCount());
}

// The template first, for it is the table's heading; then the pools that outlive a scene.
void ObjectsPoolsDebugger::SortRows() {
  std::vector<Ref<Transform>> rows = parent->Children();
  // Tuples compare from left to right, and greater puts true before false, so titles run backwards
  // within each group: "Tank" comes before "Box".
  std::ranges::stable_sort(rows, std::greater(), [this](const Ref<Transform>& row) {
    return std::tuple(&row->object == rowTemplate.Get(), Cell(*row, destroyName) == "False", Cell(*row, titleName));
  });
  for (int i = 0; i < std::ssize(rows); i++) rows[i]->SetSiblingIndex(i);
}

}  // namespace IngameDebug::Pooling
