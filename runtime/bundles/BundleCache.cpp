/*
 * Stores archives under a folder for each version and opens them as bundles. Holds and Open both
 * go through CachedArchive, which reads the whole archive and compares its digest each time, so a
 * damaged file counts as absent.
 */
#include "runtime/bundles/BundleCache.h"

#include "runtime/bundles/Bundle.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr const char* archiveName = "archive.zip";
std::map<std::filesystem::path, std::weak_ptr<Bundle>> openBundles;

std::filesystem::path CacheFolder() { return std::filesystem::path(Saved::Folder()) / "BundleCache"; }

std::filesystem::path FolderOfVersion(const std::string& address, const Digest& digest) {
  // Hashing the address gives a name without slashes, whatever the address contains.
  return CacheFolder() / (Md5(address) + "-" + digest.ToText());
}

std::optional<std::string> CachedArchive(const std::string& address, const Digest& digest) {
  if (Saved::Folder().empty()) return std::nullopt;
  std::optional<std::string> archive = SaveFile::Read(FolderOfVersion(address, digest) / archiveName);
  return archive && Digest::Of(*archive) == digest ? archive : std::nullopt;
}
}  // namespace

bool BundleCache::Holds(const std::string& address, const Digest& digest) {
  return CachedArchive(address, digest).has_value();
}

void BundleCache::Store(const std::string& address, const Digest& digest, const std::string& archive) {
  if (Digest::Of(archive) != digest) throw std::runtime_error("its digest is not " + digest.ToText());
  if (Saved::Folder().empty()) throw std::runtime_error("there is no folder for saved files");
  SaveFile::Write(FolderOfVersion(address, digest) / archiveName, archive);
}

std::shared_ptr<Bundle> BundleCache::Open(const std::string& address, const Digest& digest) {
  std::optional<std::string> archive = CachedArchive(address, digest);
  if (!archive) throw std::runtime_error("it is not in the cache");
  std::filesystem::path folder = FolderOfVersion(address, digest);
  // The bundle unpacks into the folder that also holds its archive, so removing that folder
  // removes both.
  auto bundle = std::make_shared<Bundle>(*archive, folder);
  // The map holds weakly: a version counts as open only while someone else keeps the bundle.
  openBundles[folder] = bundle;
  return bundle;
}

void BundleCache::ClearUnused() {
  if (Saved::Folder().empty()) return;
  std::error_code ignored;
  // A folder not in the map gets an empty entry here, which counts as expired, so leftovers of
  // earlier runs go too.
  for (const auto& version : std::filesystem::directory_iterator(CacheFolder(), ignored))
    if (openBundles[version.path()].expired()) std::filesystem::remove_all(version.path(), ignored);
}
