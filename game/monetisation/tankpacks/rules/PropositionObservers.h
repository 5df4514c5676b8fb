#pragma once
#include "game/monetisation/tankpacks/rules/Observers.h"

namespace Logic::IAP::TankPacks::Observers {

// How often each offer was ever shown.
class TotalPropositionsCount : public IObserver, public IPropositionCountObserver {
 public:
  void Initialize() override;
  int GetPropositionsCount(const std::string& key, const std::string& subKey) const override;

 private:
  static constexpr const char* savePrefix = "TankPackPropositionsCountObserver-";
};

// How often each was shown since the launch.
class OneSessionPropositionsCount : public IObserver, public IPropositionCountObserver {
 public:
  void Initialize() override;
  int GetPropositionsCount(const std::string& key, const std::string& subKey) const override;

 private:
  std::map<std::string, int> count;
};

}  // namespace Logic::IAP::TankPacks::Observers
