#pragma once
#include <deque>

#include "runtime/object/Component.h"

class Sprite;
namespace Logic::Additional {
class SantaPresent;
}

namespace Logic::Global {

class LevelProjectileControll;

// Keeps the presents that a boss throws. The oldest comes round again, in new wrapping.
class LevelPresentsControll : public Component {
 public:
  std::vector<Ref<Sprite>> presentSkins;
  FIELDS(LevelPresentsControll, Component, presentSkins)

  void InitializePresents(Ref<LevelProjectileControll> projectileControll);
  Ref<Additional::SantaPresent> BorrowPresent();
  int GetCountActivePresents() const;

 private:
  static constexpr int presentsPoolCount = 10;
  std::deque<Ref<Additional::SantaPresent>> presentsPool;
};

}  // namespace Logic::Global
