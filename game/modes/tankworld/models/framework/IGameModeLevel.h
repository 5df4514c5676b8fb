#pragma once

namespace Logic::Global::GameMode {
// One level of a mode, however that mode describes its levels.
class IGameModeLevel {
 public:
  virtual ~IGameModeLevel() = default;
  virtual int AmountStarsForWin() const = 0;
};
}  // namespace Logic::Global::GameMode
