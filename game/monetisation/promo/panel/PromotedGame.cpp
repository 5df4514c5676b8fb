/*
 * Keeps the saved flags and picture version of each promoted game, and brings its picture from the
 * network through a stored file into the carousel.
 */
#include "game/monetisation/promo/panel/PromotedGame.h"

#include "game/monetisation/promo/PromoFiles.h"
#include "game/monetisation/promo/panel/contentController.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/network/Download.h"
#include "runtime/storage/Saved.h"

bool PromotedGame::Flag(const std::string& key) {
  if (!Saved::Has(key)) SetFlag(key, false);
  return Saved::GetText(key) == "yes";
}

void PromotedGame::SetFlag(const std::string& key, bool yes) { Saved::SetText(key, yes ? "yes" : "no"); }

// A difference either way counts: with 3 saved, a document that says 2 is new as well.
bool PromotedGame::IsNewVersion() const {
  std::string key = PackageName + "_ImageVersion";
  return !Saved::Has(key) || Saved::GetInt(key) != VersionImage;
}

void PromotedGame::NoteNewVersion() const {
  SetFlag(OpenedKey(PackageName), false);
  Saved::SetInt(PackageName + "_ImageVersion", VersionImage);
}

// True means that the picture could be loaded, even if there is no carousel to put it in, so the
// caller does not ask for a download.
bool PromotedGame::ShowCachedPicture() const {
  Ref<Sprite> picture = PromoFiles::LoadPicture(PromoFiles::PictureFile("", NameGame));
  if (picture && contentController::Instance)
    contentController::Instance->LoadImageToPromo(picture, PackageName, NameGame, iosID);
  return static_cast<bool>(picture);
}

// The list is taken by value because the routine goes on after its caller has returned. A game
// that fails is skipped and the next one still gets its turn.
Routine PromotedGame::DownloadAndShowPictures(std::vector<PromotedGame> games) {
  for (const PromotedGame& game : games) {
    if (!PromoFiles::IsPictureAddress(game.urlImage)) continue;
    Download picture(game.urlImage, PromoFiles::pictureLimit);
    co_await picture;
    if (!picture.Succeeded()) continue;
    PromoFiles::Write(PromoFiles::PictureFile("", game.NameGame), picture.Bytes());
    game.ShowCachedPicture();
  }
}

void PromoDocument::Keep(const std::string& bytes) {
  PromoFiles::Write(file, bytes);
  PromoFiles::SetDueInDays(dueKey, 2);
}
