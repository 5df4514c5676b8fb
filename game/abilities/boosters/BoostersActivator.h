#pragma once
#include <algorithm>
#include <vector>

enum class BoosterId : int;

namespace Logic::Boosters {

class BoostersManager;

// The boosters that the player has chosen for a level, until they are spent and started.
class BoostersActivator {
 public:
  explicit BoostersActivator(BoostersManager& manager) : manager(manager) {}

  // Both tell whether the selection has changed.
  bool Add(BoosterId id);
  bool Remove(BoosterId id) { return std::erase(selectedBoosters, id) > 0; }
  bool Contains(BoosterId id) const { return std::find(begin(), end(), id) != end(); }
  std::vector<BoosterId>::const_iterator begin() const { return selectedBoosters.begin(); }
  std::vector<BoosterId>::const_iterator end() const { return selectedBoosters.end(); }

  // One that can't be started here costs nothing, and stays selected.
  void ActivateBoosters();

 private:
  BoostersManager& manager;
  std::vector<BoosterId> selectedBoosters;
};

}  // namespace Logic::Boosters
