/*
 * Fills the offer's labels at the start and hands OnApply to CloseWith once a tap is accepted. If
 * no Booster was set by then, the labels stay as they are.
 */
#include "game/abilities/boosters/windows/UIBoostersBuyWindow.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::UI {

void UIBoostersBuyWindow::OnStart() {
  if (Booster) Present(*Booster);
  sale.ComeIntoSight(0.3f);
}

void UIBoostersBuyWindow::Present(const BoosterData& data) {
  icon->sprite = data.iconTransparent;
  nameLabel->text = data.LocalizedName();
  descriptionLabel->text = data.LocalizedDescription();
  priceLabel->text = FormatNumber(data.price, "0");
  buyCountLabel->text = "x" + FormatNumber(BuyCount, "0");
}

void UIBoostersBuyWindow::Apply() {
  // The tap is tested first, so CanApply and its side effects run only for a tap that counts. An
  // unset CanApply means yes, and a refusal leaves the window open.
  if (sale.TakesTap() && (!CanApply || CanApply())) CloseWith(OnApply);
}

}  // namespace Logic::Boosters::UI
