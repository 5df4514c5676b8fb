/*
 * Ties a pooled marker to one projectile, labels it with the shot id and colours it by the state
 * of the token. OnFrame follows the projectile until it is gone or inactive, then asks for a
 * delayed return; going back to the pool unbinds the marker.
 */
#include "game/devtools/readouts/StatisticsShotTokenPresenter.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/pools/ObjectPools.h"
#include "game/level/statistics/IShotToken.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace IngameDebug {

void StatisticsShotTokenPresenter::SetObservableProjectile(Ref<Projectile> projectile) {
  // Has to run before observableToken is replaced, or the listeners would stay on the old token.
  Unsubscribe();
  observableProjectile = projectile;
  observableToken = projectile ? projectile->StatisticsShotToken() : nullptr;
  if (!projectile) return;
  if (observableToken) {
    observableToken->Hitted().Add(this, &Self::SetColor);
    observableToken->Used().Add(this, &Self::SetColor);
  }
  label->text = observableToken ? std::to_string(observableToken->ShotId()) : "";
  OnFrame();
}

// A hit outranks use: a token that is both takes the hitted colour.
void StatisticsShotTokenPresenter::SetColor() {
  if (!observableToken)
    babkground->color = {0, 0, 0, 0};
  else
    babkground->color = observableToken->IsHitted() ? hitted : observableToken->IsUsed() ? used : defaultColor;
}

void StatisticsShotTokenPresenter::Unsubscribe() {
  if (!observableToken) return;
  observableToken->Hitted().Remove(this, &Self::SetColor);
  observableToken->Used().Remove(this, &Self::SetColor);
}

void StatisticsShotTokenPresenter::ReturnLater() {
  // The flag lets only the first request through until the pool resets it.
  if (!std::exchange(returnPending, true)) ObjectPools::ReturnDelayed(Ref<SceneObject>(object), lingering);
}

void StatisticsShotTokenPresenter::InitOnGotFromPool() {
  returnPending = false;
  SetEnabled(true);
  Got();
}

void StatisticsShotTokenPresenter::DisposeOnReturnedToPool() {
  SetObservableProjectile(nullptr);
  returnPending = false;
  Returned();
}

void StatisticsShotTokenPresenter::OnFrame() {
  // Comes before the pending test, so a late hit still recolours a marker that waits to go back.
  if (observableToken) SetColor();
  if (returnPending) return;
  if (!observableProjectile || !observableProjectile->object.IsActive()) return ReturnLater();
  transform.SetPosition(observableProjectile->transform.Position());
}

}  // namespace IngameDebug
