/*
 * Sorts a mixed list of actions into one typed list for each kind, and builds a mixed list of new
 * shared copies from them again.
 */
#include "game/modes/tankworld/terrain/actions/ActionSerializationData.h"

#include "game/core/util/Logger.h"

namespace QuickTerrain2D {

namespace {
// The cast also accepts kinds derived from Kind, and the copy would then keep only the base part.
// A derived kind must therefore be tried before its base.
template <class Kind>
bool FileUnder(std::vector<Kind>& list, const EventAction* action) {
  const Kind* ofKind = dynamic_cast<const Kind*>(action);
  if (ofKind) list.push_back(*ofKind);
  return ofKind;
}

template <class... Kinds>
std::vector<std::shared_ptr<EventAction>> AllActionsOf(const std::vector<Kinds>&... lists) {
  std::vector<std::shared_ptr<EventAction>> all;
  auto append = [&]<class Kind>(const std::vector<Kind>& list) {
    for (const Kind& action : list) all.push_back(std::make_shared<Kind>(action));
  };
  (append(lists), ...);
  return all;
}
}  // namespace

// The assigning action is asked for before the adding one, which is its base.
void ActionSerializationData::prepare_to_serialization(const std::vector<std::shared_ptr<EventAction>>& actions) {
  *this = {};
  for (const std::shared_ptr<EventAction>& action : actions) {
    // The fold stops at the first list that takes the action, so none is filed twice. A null
    // action fits no list and is logged like an unknown kind.
    auto fileUnder = [&](auto&... lists) { return (FileUnder(lists, action.get()) || ...); };
    if (!fileUnder(insert_block, random_block, add_item, remove_item, replace_noise, change_meshes,
                   replace_mesh_material, noise_sample_apply, noise_sample_add, replace_items))
      Dev::Logger::LogError("action type is missing in 'custom action serialization'");
  }
}

std::vector<std::shared_ptr<EventAction>> ActionSerializationData::get_data() const {
  return AllActionsOf(insert_block, random_block, add_item, remove_item, replace_noise, change_meshes,
                      replace_mesh_material, noise_sample_add, noise_sample_apply, replace_items);
}

}  // namespace QuickTerrain2D
