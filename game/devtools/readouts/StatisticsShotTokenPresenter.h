#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/math/Color.h"
#include "runtime/object/SceneObject.h"

class Image;
class Text;
namespace Logic::Global {
class IShotToken;
}
namespace Logic::Projectile {
class BaseProjectile;
}

namespace IngameDebug {

// Flies with a projectile, and shows the number of its shot and whether that counted as a hit or a miss.
class StatisticsShotTokenPresenter : public Component, public IPoolable {
 public:
  using Projectile = Logic::Projectile::BaseProjectile;
  static constexpr float lingering = 1;  // seconds after its projectile has gone

  Ref<Text> label;
  Ref<Image> babkground;
  Color defaultColor{1, 1, 1, 1}, hitted{0, 1, 0, 1}, used{1, 0, 0, 1};
  FIELDS(StatisticsShotTokenPresenter, Component, label, babkground, defaultColor, hitted, used)

  Ref<Projectile> ObservableProjectile() const { return observableProjectile; }
  void SetObservableProjectile(Ref<Projectile> projectile);
  void SetColor();
  void Unsubscribe();
  void ReturnLater();  // once, however often it is asked

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;
  void OnFrame() override;

 private:
  Ref<Projectile> observableProjectile;
  std::shared_ptr<Logic::Global::IShotToken> observableToken;
  bool returnPending = false;
};

}  // namespace IngameDebug
