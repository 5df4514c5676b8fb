#include "game/ui/framework/widgets/handlers/MakerLinks.h"

#include "runtime/content/Content.h"

namespace {
// Mail programs take a plus for a plus, so a space is written as a number too.
std::string EscapedForMail(const std::string& text) {
  constexpr const char* digits = "0123456789ABCDEF";
  std::string escaped;
  for (unsigned char letter : text) {
    if (std::isalnum(letter) || letter == '-' || letter == '_' || letter == '.')
      escaped += static_cast<char>(letter);
    else
      escaped += {'%', digits[letter / 16], digits[letter % 16]};
  }
  return escaped;
}
}  // namespace

const MakerLinks& MakerLinks::Get() { return *Content::Load<MakerLinks>("Data/MakerLinks"); }

std::string MakerLinks::MailToSupport(const std::string& subject, const std::string& body) const {
  return "mailto:" + supportMailbox + "?subject=" + EscapedForMail(subject) + "&body=" + EscapedForMail(body);
}
