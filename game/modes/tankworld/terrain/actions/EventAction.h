#pragma once
#include <memory>

#include "runtime/object/Fields.h"

namespace QuickTerrain2D {

class QuickTerrain;

// Something that happens to the terrain just before a block is made.
class EventAction {
 public:
  INNER_ENUM(Type, add_action = 0, insert_block = 1, insert_random_block = 2, add_item = 3, remove_item = 4,
             replace_item_list = 5, replace_noise = 6, modify_noise_add = 7, modify_noise_assign = 8,
             reaplce_mesh_material = 9, replace_mesh_setup = 10)

  std::string name;
  RECORD(name)

  virtual ~EventAction() = default;
  virtual void Action(QuickTerrain&) {}

  static std::shared_ptr<EventAction> CreateAction(Type action_type);
  // By the name of a kind, with blanks or underscores; none for any other.
  static std::shared_ptr<EventAction> CreateAction(std::string action_name);
  static std::vector<std::string> all_actions();
  static std::vector<std::string> all_simple_actions() { return {"add action", "insert block", "replace noise"}; }

 protected:
  explicit EventAction(std::string name) : name(std::move(name)) {}
  // Logs what is missing, unless it is there.
  bool Has(bool setting, const std::string& complaint) const;
};

}  // namespace QuickTerrain2D
