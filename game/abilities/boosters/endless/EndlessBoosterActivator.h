#pragma once
#include "game/abilities/boosters/endless/ActiveEndlessBooster.h"

namespace Logic::Boosters {

// The boosters that the player has won for the endless mode. Their limits always count; they act only in a run.
class EndlessBoosterActivator {
 public:
  struct Save {
    std::vector<ActiveEndlessBooster::Save> activeEndlessBoosters;
    RECORD(activeEndlessBoosters)
  };

  EndlessBoosterActivator() = default;
  EndlessBoosterActivator(const Save& saved, std::function<void()> expiryCallback);
  EndlessBoosterActivator(const EndlessBoosterActivator&) = delete;
  virtual ~EndlessBoosterActivator() { EndlessBoosterActivator::Dispose(); }

  int Count() const { return static_cast<int>(activeEndlessBoosters.size()); }
  std::shared_ptr<ActiveEndlessBooster> operator[](int index) const { return activeEndlessBoosters.at(index); }
  bool Contains(BoosterId id) const { return Find(id) != nullptr; }
  Save ToSave() const;

  void SetCallback(std::function<void()> callback) { activeBoosterExpired = std::move(callback); }
  void AddBooster(BoosterId id, const std::vector<BoosterScope>& scopes);  // one that is there lasts longer
  void ActivateAllPossibleBoosters();
  void DeactivateAllActiveBoosters();
  virtual void Dispose();

 private:
  ActiveEndlessBooster* Find(BoosterId id) const;
  void Launch(const std::shared_ptr<ActiveEndlessBooster>& booster);
  static bool ActivateOneBooster(ActiveEndlessBooster& booster, bool reactivate);
  void BoosterExpired();

  std::vector<std::shared_ptr<ActiveEndlessBooster>> activeEndlessBoosters;
  std::function<void()> activeBoosterExpired;
};

}  // namespace Logic::Boosters
