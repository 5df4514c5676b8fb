/*
 * Keeps the names of one promoted game, reports its title while the item is in view, and on a tap
 * opens the store page and takes the item out of the carousel.
 */
#include "game/monetisation/promo/panel/OpenUrl.h"

#include "game/monetisation/GameMessages.h"
#include "game/monetisation/promo/PromoFiles.h"
#include "game/monetisation/promo/panel/PromotedGame.h"
#include "game/monetisation/promo/panel/contentController.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Text.h"

void OpenUrl::Set_Url(const std::string& package, const std::string& name, const std::string& iosId) {
  packageName = package;
  nameGame = name;
  idIosPackage = iosId;
}

// The saved flag keeps the game out when a document is next gone through, until its picture
// version changes. The count is lowered by hand, since destroying the item does not change it.
void OpenUrl::OpenUrlMarket() {
  PromoFiles::OpenStorePage(packageName);
  PromotedGame::SetFlag(PromotedGame::OpenedKey(packageName), true);
  contentController& carousel = *contentController::Instance;
  carousel.SetCountImage(carousel.CountImage() - 1);
  carousel.Rewind();
  GameMessages::PromoOpened(packageName);
  GameMessages::MenuFirstClick("Promo opened");
  Destroy(Ref<SceneObject>(object));
}

void OpenUrl::OnFrame() {
  Ref<contentController> carousel = contentController::Instance;
  if (!carousel || !carousel->ViewPort || !NamesGame::Instance) return;
  RectTransform& view = RectTransform::Of(carousel->ViewPort->transform);
  if (view.Area().Contains(view.ToLocal(transform.Position()))) NamesGame::Instance->GetName(nameGame);
}

void NamesGame::GetName(const std::string& text) { textGame->text = text; }
