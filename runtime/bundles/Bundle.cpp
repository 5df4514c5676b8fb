/*
 * Unpacks an archive once, in the constructor, and keeps a map from names in the archive to files
 * on disk. Mount enters these into Content below a root, and Unload takes that root out again. A
 * filled root is the mark of being loaded.
 */
#include "runtime/bundles/Bundle.h"

#include <zip.h>

#include "runtime/storage/SaveFile.h"

namespace {
constexpr zip_uint64_t largestUnpacked = 512 << 20;
using Zip = std::unique_ptr<zip_t, void (*)(zip_t*)>;

Zip OpenZip(const std::string& archive) {
  // The zero leaves the bytes with the caller: the archive must outlive the Zip.
  zip_source_t* source = zip_source_buffer_create(archive.data(), archive.size(), 0, nullptr);
  Zip zip(source ? zip_open_from_source(source, ZIP_RDONLY, nullptr) : nullptr, &zip_discard);
  if (zip) return zip;
  // Only a successful opening takes the source over; after a failure it must be freed here.
  zip_source_free(source);
  throw std::runtime_error("it is no archive");
}

std::string ReadEntry(zip_t* zip, const zip_stat_t& entry) {
  std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(zip_fopen_index(zip, entry.index, 0), &zip_fclose);
  std::string bytes(entry.size, '\0');
  if (!file || zip_fread(file.get(), bytes.data(), bytes.size()) != static_cast<zip_int64_t>(bytes.size()))
    throw std::runtime_error("a file of the archive can't be read");
  return bytes;
}
}  // namespace

Bundle::Bundle(const std::string& archive, const std::filesystem::path& folder) {
  Zip zip = OpenZip(archive);
  zip_uint64_t room = largestUnpacked;
  for (zip_int64_t index = 0; index < zip_get_num_entries(zip.get(), 0); index++) {
    zip_stat_t entry;
    if (zip_stat_index(zip.get(), index, 0, &entry) != 0) throw std::runtime_error("the archive is damaged");
    std::string ending = Content::KnownEnding(entry.name);
    if (ending.empty()) continue;
    // Tested before memory is taken for the entry. The room is for all entries together: after one
    // of 300 MiB, one of 250 no longer fits into 512.
    if (entry.size > room) throw std::runtime_error("the archive holds too much");
    room -= entry.size;
    std::filesystem::path file = folder / (std::to_string(index) + ending);
    std::string bytes = ReadEntry(zip.get(), entry);
    if (SaveFile::Read(file) != bytes) SaveFile::Write(file, bytes);
    files[entry.name] = file.string();
  }
}

void Bundle::Mount(const std::string& name) {
  Unload();
  root = "Bundles/" + name + "/";
  for (const auto& [inArchive, file] : files) Content::Mount(PathOf(inArchive), file);
}

void Bundle::Unload() {
  // The root is emptied in the same step, so a second Unload does nothing.
  if (IsLoaded()) Content::Unmount(std::exchange(root, ""));
}

bool Bundle::Contains(const std::string& name) const {
  // The dot keeps "map" from finding "maps.png".
  auto file = files.lower_bound(name + ".");
  return IsLoaded() && file != files.end() && file->first == name + Content::KnownEnding(file->first);
}
