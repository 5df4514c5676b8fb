#pragma once
#include <string>
#include <vector>

namespace Logic::Boosters::Implementations {

// The figures that a booster's description shows, in the order of its places.
class IBoosterSettings {
 public:
  virtual ~IBoosterSettings() = default;
  virtual const std::vector<std::string>& SettingsDisplayNames() const = 0;
};

class SimpleBoosterSettins : public IBoosterSettings {
 public:
  explicit SimpleBoosterSettins(std::vector<std::string> names) : settingsDisplayNames(std::move(names)) {}
  const std::vector<std::string>& SettingsDisplayNames() const override { return settingsDisplayNames; }

 private:
  std::vector<std::string> settingsDisplayNames;
};

}  // namespace Logic::Boosters::Implementations
