/*
 * Replaces files whole: the bytes go to a second file, are forced to the disk, and only then take
 * the old name. Write hands this to DiskCache::MakeWayFor, which may run it twice; that works
 * because each run starts by emptying the second file. Read and Md5 stand apart from this.
 */
#include "runtime/storage/SaveFile.h"

#include <fcntl.h>
#include <openssl/evp.h>
#include <unistd.h>

#include <fstream>
#include <iterator>
#include <system_error>

#include "runtime/storage/DiskCache.h"

namespace fs = std::filesystem;

namespace {
// Reads errno, so nothing that could change it may come between the failed call and this.
[[noreturn]] void Fail(const fs::path& file) { throw std::system_error(errno, std::generic_category(), file.string()); }

void WriteAndSync(const fs::path& file, const std::string& bytes) {
  int target = open(file.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
  if (target < 0) Fail(file);
  size_t written = 0;
  // write may take fewer bytes than it is given, or be interrupted by a signal; both go on from
  // where it stopped.
  while (written < bytes.size()) {
    ssize_t more = write(target, bytes.data() + written, bytes.size() - written);
    if (more < 0 && errno == EINTR) continue;
    if (more < 0) break;
    written += static_cast<size_t>(more);
  }
  // Renamed before its bytes are on the disk, a file could be found empty after a power cut.
  bool whole = written == bytes.size() && fsync(target) == 0;
  // close could replace the reason that Fail reports.
  int reason = errno;
  close(target);
  errno = reason;
  if (!whole) Fail(file);
}

// A new name lies in its folder, which the system writes when it likes.
void SyncNames(const fs::path& folder) {
  int names = open(folder.empty() ? "." : folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  // The file already has its new name here, so a failure isn't reported.
  if (names < 0) return;
  fsync(names);
  close(names);
}

void WriteOnce(const fs::path& file, const std::string& bytes) {
  if (file.has_parent_path()) fs::create_directories(file.parent_path());
  fs::path beside = file;
  // In the same folder and so on the same file system, which rename needs: "a.db" is written as
  // "a.db.new".
  beside += ".new";
  try {
    WriteAndSync(beside, bytes);
    fs::rename(beside, file);
    SyncNames(file.parent_path());
  } catch (...) {
    std::error_code ignored;
    // With an error code, so that a failure here doesn't take the place of the first one.
    fs::remove(beside, ignored);
    throw;
  }
}
}  // namespace

void SaveFile::Write(const fs::path& file, const std::string& bytes) {
  DiskCache::MakeWayFor([&] { WriteOnce(file, bytes); });
}

std::optional<std::string> SaveFile::Read(const fs::path& file) {
  if (!fs::is_regular_file(file)) return std::nullopt;
  std::ifstream stream(file, std::ios::binary);
  std::string bytes{std::istreambuf_iterator<char>(stream), {}};
  // Reading by these iterators sets no flag at the end of the file, so an empty file gives an
  // empty text and no error.
  if (!stream) throw std::runtime_error(file.string() + " can't be read");
  return bytes;
}

std::string Md5(const std::string& bytes) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  if (!EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_md5(), nullptr))
    throw std::runtime_error("no MD5 on this system");
  std::string text;
  for (unsigned int i = 0; i < size; i++) {
    // The upper four bits come first: 0x5a gives 5 and then 10, so "5a".
    text += "0123456789abcdef"[digest[i] >> 4];
    text += "0123456789abcdef"[digest[i] & 15];
  }
  return text;
}
