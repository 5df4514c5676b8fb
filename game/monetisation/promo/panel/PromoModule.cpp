/*
 * Gets the promotion document, by download when it is due and otherwise from the stored copy, and
 * fills the carousel from it. A download is stored first and then read back, so both ways end in
 * ReadJson. Games whose pictures are already stored are shown at once, and the others are handed
 * on for download. What the player has opened or closed is kept in saved flags.
 */
#include "game/monetisation/promo/panel/PromoModule.h"

#include "game/core/events/EventManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/promo/PromoFiles.h"
#include "game/monetisation/promo/panel/PromotedGame.h"
#include "game/monetisation/promo/panel/contentController.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/network/Download.h"
#include "runtime/storage/Json.h"

namespace Promo {
namespace {
constexpr const char* panelClosedKey = "close";
}

void PromoModule::OnCreated() {
  if (instance) return Destroy(Ref<SceneObject>(object));
  instance = this;
  timeLeft = PromoFiles::TimeUntilDue(PromoDocument::dueKey);
  StartRoutine(ConnectToDataBase(false));
}

// With permit set, it downloads even when the document is not yet due. Failed tries share one
// counter, which ends the loop at mostAttempts.
Routine PromoModule::ConnectToDataBase(bool permit) {
  co_await NextFrame();  // the carousel may be created after this
  if (timeLeft > TimeSpan() && !permit) co_return ReadJson();
  while (countConectionToServer++ < PromoFiles::mostAttempts) {
    Download document(PromoFiles::FullAddress(UrlJson), PromoFiles::documentLimit);
    co_await document;
    if (document.Succeeded()) {
      PromoDocument::Keep(document.Bytes());
      co_return ReadJson();
    }
    co_await Seconds(PromoFiles::retrySeconds);
  }
}

void PromoModule::ReadJson() {
  if (std::optional<std::string> json = PromoFiles::Read(PromoDocument::file)) Processjson(*json);
}

void PromoModule::Processjson(const std::string& json) {
  if (!PromoFiles::CanReach(UrlJson)) return PromoCanvas->SetActive(false);
  PromoDocument document;
  try {
    document = FromJson<PromoDocument>(json);
  } catch (const std::exception&) {
    return;  // nothing is promoted until the next one
  }
  std::vector<PromotedGame> missing;
  std::ranges::copy_if(document.fields, std::back_inserter(missing), NeedsPicture);
  // With nothing to download, the count may not have changed at all, so listeners are told here
  // and can settle on the present one, even if it is zero.
  if (missing.empty()) EventManager::promoCountChanged();
  StartRoutine(PromotedGame::DownloadAndShowPictures(std::move(missing)));
  logShowed = true;
}

// Something new opens a panel again that the player has closed.
bool PromoModule::NeedsPicture(const PromotedGame& game) {
  // For a known version the test has a side effect: unless the game was opened, it shows the
  // stored picture, and asks for a download just when there is none.
  if (!game.IsNewVersion()) return !game.IsOpened() && !game.ShowCachedPicture();
  game.NoteNewVersion();
  PromotedGame::SetFlag(panelClosedKey, false);
  return true;
}

void PromoModule::PressPromo(const std::string& packageName) {
  PromotedGame::SetFlag(PromotedGame::OpenedKey(packageName), true);
}

void PromoModule::ClosePromo() {
  contentController::Instance->SetCountImage(0);
  PromotedGame::SetFlag(panelClosedKey, true);
}

void PromoModule::Activate_PromoCanvas(bool state) {
  PromoCanvas->SetActive(state && IAPStoreManager::instance->Status_Ads_Purchase());
}

void PromoModule::LoadSprite(const std::string& path, const std::string& packageName, const std::string& nameGame) {
  if (PromotedGame::Flag(panelClosedKey) || PromotedGame::Flag(PromotedGame::OpenedKey(packageName))) return;
  if (Ref<Sprite> picture = PromoFiles::LoadPicture(path))
    contentController::Instance->LoadImageToPromo(picture, packageName, nameGame, "");
}
}  // namespace Promo
