#pragma once
#include <map>
#include "runtime/object/Fields.h"

enum class BoosterId : int;
namespace Logic::Boosters {

// How many boosters of each kind the player owns. Every change is saved at once.
class BoostersStore {
 public:
  static constexpr int DEFAULT_BOOSTERS_COUNT_VALUE = 0;

  explicit BoostersStore(std::string storeId);

  int operator[](BoosterId id) { return Entry(id); }
  void Set(BoosterId id, int count);  // never below 0
  void AddBoosters(BoosterId id, int count) { Set(id, Entry(id) + count); }
  void Clear();

  int Count() const { return static_cast<int>(ids.size()); }
  auto begin() const { return ids.begin(); }
  auto end() const { return ids.end(); }

 private:
  int& Entry(BoosterId id);
  std::string KeyOf(BoosterId id) const;

  std::string storeId;
  std::map<BoosterId, int> boosters;
  std::vector<BoosterId> ids;  // in the order in which they came
};

// The counts as a saved game carries them. The field's name is that of the file.
struct BoosterStoreSaveGameContainer {
  std::vector<int> _bc;
  RECORD(_bc)

  static int IdToIndex(BoosterId id) { return static_cast<int>(id) - 1; }
  static BoosterId IndexToId(int index) { return static_cast<BoosterId>(index + 1); }

  void CollectData(BoostersStore& store);
  void OverwriteData(BoostersStore& store) const;
};

}  // namespace Logic::Boosters
