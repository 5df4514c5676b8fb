/*
 * Keeps downloaded promotion documents and pictures in the save folder, and checks names and
 * addresses before they are used. A picture is read, measured by its header and only then mounted
 * as content and loaded as a sprite. File failures come back as false or as no value rather than
 * as exceptions, so the callers' routines can go on to a retry.
 */
#include "game/monetisation/promo/PromoFiles.h"

#include "game/ui/framework/widgets/handlers/MakerLinks.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/network/Download.h"
#include "runtime/platform/Device.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"

namespace PromoFiles {
namespace {
std::filesystem::path PathOf(const std::string& file) { return std::filesystem::path(Saved::Folder()) / file; }

// By what its first part says: a few bytes may unpack to gigabytes.
bool IsSmallPng(const std::string& bytes) {
  // Offsets into the PNG header: width at bytes 16 to 19, height at 20 to 23, both with the
  // highest byte first. Bytes 00 00 08 00 give 2048, which still passes; 2049 on either side does
  // not.
  constexpr size_t width = 16, height = 20, end = 24;
  if (bytes.size() < end || !bytes.starts_with("\x89PNG")) return false;
  auto number = [&](size_t place) {
    uint32_t value = 0;
    // The cast matters: a plain char may be negative, and its sign bits would spoil the sum.
    for (size_t i = place; i < place + 4; i++) value = value << 8 | static_cast<unsigned char>(bytes[i]);
    return value;
  };
  return std::max(number(width), number(height)) <= mostPixelsAside;
}
}  // namespace

std::string FullAddress(const std::string& address) {
  if (address.find("://") != std::string::npos) return address;
  return Download::AddressOfFile(std::filesystem::absolute(Content::Folder() / address));
}

bool CanReach(const std::string& address) {
  // A local file needs no network, so a document shipped with the game loads offline too.
  return FullAddress(address).starts_with("file://") || Device::HasNetwork();
}

bool IsPictureAddress(const std::string& address) {
  return address.starts_with("http://") || address.starts_with("https://");
}

bool Write(const std::string& file, const std::string& bytes) {
  if (Saved::Folder().empty()) return false;
  try {
    SaveFile::Write(PathOf(file), bytes);
    return true;
  } catch (const std::exception&) {
    return false;
  }
}

std::optional<std::string> Read(const std::string& file) {
  try {
    return Saved::Folder().empty() ? std::nullopt : SaveFile::Read(PathOf(file));
  } catch (const std::exception&) {
    return {};
  }
}

std::string PictureFile(const std::string& folder, const std::string& nameGame) {
  std::string name = nameGame;
  // Separators would turn a name into a path: "a/b" in "BigPromo/" becomes "BigPromo/a_b.png".
  std::ranges::replace_if(
      name, [](char c) { return c == '/' || c == '\\' || c == '\0'; }, '_');
  return folder + name + ".png";
}

// It goes by what it holds, so that a new version is never taken for the old one.
Ref<Sprite> LoadPicture(const std::string& file) {
  std::optional<std::string> bytes = Read(file);
  if (!bytes || !IsSmallPng(*bytes)) return nullptr;
  std::string name = "Promoted/" + Md5(PathOf(file).string() + *bytes);
  // Mounted with its extension but loaded without it, and the mount has to come first.
  Content::Mount(name + ".png", PathOf(file));
  return Content::Load<Sprite>(name);
}

TimeSpan TimeUntilDue(const std::string& key) {
  std::optional<DateTime> due = DateTime::FromStored(Saved::GetText(key));
  // Negative once the date has passed; a missing or unreadable date gives zero, which callers also
  // take as due.
  return due ? *due - Calendar::Now() : TimeSpan();
}

void SetDueInDays(const std::string& key, int days) { Saved::SetText(key, Calendar::Now().AddDays(days).ToStored()); }

bool IsPackageName(const std::string& name) {
  // Takes unsigned char because std::isalnum is undefined for negative values.
  auto isAllowed = [](unsigned char c) { return std::isalnum(c) || c == '.' || c == '_' || c == '-'; };
  return !name.empty() && std::ranges::all_of(name, isAllowed);
}

void OpenStorePage(const std::string& packageName) {
  if (IsPackageName(packageName)) Device::OpenAddress(MakerLinks::Get().store + "store/apps/details?id=" + packageName);
}
}  // namespace PromoFiles
