#pragma once

namespace Logic::Global::GameMode {
// Tells the analytics how the levels of one mode end.
class GameModeAnalytics {
 public:
  GameModeAnalytics(const GameModeAnalytics&) = delete;
  virtual ~GameModeAnalytics();

 protected:
  GameModeAnalytics() { Initialize(); }
  virtual void OnGameEnded(bool /*isWin*/) {}

 private:
  void Initialize();
};
}  // namespace Logic::Global::GameMode
