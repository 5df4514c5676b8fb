#include "game/player/tower/TowerPart.h"

namespace Logic::Towers {

// Shows on a block how much it has lost, so that no tower falls without a sign.
class Cracks : public Component {
 public:
  std::vector<Ref<SceneObject>> stages;  // as many as it has seen equal shares of its health go; the last once it fell
  FIELDS(Cracks, Component, stages)

  void OnFrame() override {
    if (size_t stage = Stage(); stage != shown) {
      shown = stage;
      for (size_t i = 0; i < stages.size(); i++) stages[i]->SetActive(i + 1 == shown);
    }
  }

 private:
  // 0 for none. A block that falls with those below it may still have health.
  size_t Stage() const {
    Ref<TowerPart> block = Get<TowerPart>();
    if (!block->tower) return 0;  // it only shows what there is to buy
    if (block->IsDestroyed) return stages.size();
    float lost = 1 - block->GetHealth() / block->GetMaxHealthWithMultiplier();
    return static_cast<size_t>(std::clamp(lost, 0.0f, 0.99f) * static_cast<float>(stages.size()));
  }

  size_t shown = 0;
};

}  // namespace Logic::Towers
