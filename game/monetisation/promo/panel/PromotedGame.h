#pragma once
#include "runtime/object/Fields.h"
#include "runtime/time/Routine.h"

// One game of the panel's document, and what the player has done about it.
struct PromotedGame {
  std::string PackageName, NameGame, NameImage;
  int VersionImage = 0;
  std::string urlImage, iosID;
  RECORD(PackageName, NameGame, NameImage, VersionImage, urlImage, iosID)

  // Flags are saved as "yes" and "no"; one that is asked for exists from then on.
  static bool Flag(const std::string& key);
  static void SetFlag(const std::string& key, bool yes);
  static std::string OpenedKey(const std::string& packageName) { return "close_" + packageName; }

  bool IsOpened() const { return Flag(OpenedKey(PackageName)); }
  bool IsNewVersion() const;
  void NoteNewVersion() const;  // it is shown again, even if it was opened

  bool ShowCachedPicture() const;  // in the carousel; false when there is none
  // One after another, for a document may name thousands.
  static Routine DownloadAndShowPictures(std::vector<PromotedGame> games);
};

struct PromoDocument {
  static constexpr const char* file = "Promo.json";
  static constexpr const char* dueKey = "DatePromo";

  std::vector<PromotedGame> fields;
  RECORD(fields)

  static void Keep(const std::string& bytes);  // and notes when the next is due
};
