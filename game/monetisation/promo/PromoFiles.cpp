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
}  // namespace

std::string FullAddress(const std::string& address) {
  if (address.find("://") != std::string::npos) return address;
  return Download::AddressOfFile(std::filesystem::absolute(Content::Folder() / address));
}

bool CanReach(const std::string& address) {
  return FullAddress(address).starts_with("file://") || Device::HasNetwork();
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
  std::ranges::replace_if(
      name, [](char c) { return c == '/' || c == '\\' || c == '\0'; }, '_');
  return folder + name + ".png";
}

// It goes by what it holds, so that a new version is never taken for the old one.
Ref<Sprite> LoadPicture(const std::string& file) {
  std::optional<std::string> bytes = Read(file);
  if (!bytes || !bytes->starts_with("\x89PNG")) return nullptr;
  std::string name = "Promoted/" + Md5(PathOf(file).string() + *bytes);
  Content::Mount(name + ".png", PathOf(file));
  return Content::Load<Sprite>(name);
}

TimeSpan TimeUntilDue(const std::string& key) {
  std::optional<DateTime> due = DateTime::FromStored(Saved::GetText(key));
  return due ? *due - Calendar::Now() : TimeSpan();
}

void SetDueInDays(const std::string& key, int days) { Saved::SetText(key, Calendar::Now().AddDays(days).ToStored()); }

bool IsPackageName(const std::string& name) {
  auto isAllowed = [](unsigned char c) { return std::isalnum(c) || c == '.' || c == '_' || c == '-'; };
  return !name.empty() && std::ranges::all_of(name, isAllowed);
}

void OpenStorePage(const std::string& packageName) {
  if (IsPackageName(packageName)) Device::OpenAddress(MakerLinks::Get().store + "store/apps/details?id=" + packageName);
}
}  // namespace PromoFiles
