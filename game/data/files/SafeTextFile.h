#pragma once
#include <filesystem>
#include <optional>
#include <string>

// A text in a file, guarded by its digest among the saved values: a file that does not fit it counts as absent.
// Failures are logged, never thrown.
//
// A new text lies among the saved values first. So it holds together with all that its frame saves, and never a price
// without what it bought; and nobody who plays waits for the disk. The file follows once nobody does.
class SafeTextFile {
 public:
  // On at first. There is no cipher: the text is packed into the pixels of a picture.
  void SetCryptographyUsage(bool state) { useCryptography = state; }
  // Without the check, the key only says where a text waits for its file. Without a key it is written at once.
  void SetCheckFileHash(bool state, const std::string& key);
  void DeleteSaveFile();
  // Keeps a file that can't be read from being written over, under the ending ".bad1", ".bad2" and so on.
  void PutAside();
  void Dispose() { hashSaveString.clear(); }

  static std::string Compress(const std::string& aSource);
  static std::string Decompress(const std::string& aSource);
  std::string EncodeData(const std::string& jsonData) const { return Compress(jsonData); }
  std::string DecodeData(const std::string& byteArray) const { return Decompress(byteArray); }

 protected:
  explicit SafeTextFile(std::filesystem::path filePath) : filePath(std::move(filePath)) {}

  bool CheckFilePath() const { return !filePath.empty(); }
  void WriteText(const std::string& text);
  std::optional<std::string> ReadText();
  static void LogFailure(const char* what, const std::exception& error);

 private:
  bool IsGuarded() const { return checkHash && !hashSaveString.empty(); }
  std::string TextIn(const std::filesystem::path& file) const;  // empty without a file
  bool CheckHash(const std::string& text);
  void LeaveForRest() const;
  bool Follow() const;
  // Earlier versions wrote a new text beside the file, and a kill may have come before it took its place.
  std::filesystem::path NextFile() const { return filePath.string() + ".next"; }
  std::string InterruptedWrite() const;  // empty when there is none

  std::filesystem::path filePath;
  bool useCryptography = true;
  bool checkHash = false;
  std::string hashSaveString;
};
