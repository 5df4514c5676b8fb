/*
 * Turns text or bytes into a digest of lower-case digits, so that comparing ignores the case they
 * were written in.
 */
#include "runtime/bundles/Digest.h"

#include "runtime/storage/SaveFile.h"

Digest Digest::Of(const std::string& bytes) { return *Parse(Md5(bytes)); }

std::optional<Digest> Digest::Parse(std::string_view text) {
  constexpr std::string_view blanks = " \t\r\n";
  text.remove_prefix(std::min(text.size(), text.find_first_not_of(blanks)));
  // For nothing but blanks, npos + 1 is 0 and the text stays empty.
  text = text.substr(0, text.find_last_not_of(blanks) + 1);
  if (text.size() != 32 || text.find_first_not_of("0123456789abcdefABCDEF") != text.npos) return std::nullopt;
  Digest digest;
  std::ranges::transform(text, digest.digits.begin(), [](char digit) { return std::tolower(digit); });
  return digest;
}
