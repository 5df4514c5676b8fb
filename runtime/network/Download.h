#pragma once
#include <memory>
#include <string>

#include "runtime/time/Routine.h"

// One GET of an "http://", "https://" or "file://" address, on a thread of its own. It is given up when it is
// destroyed.
//   Download list(address, 64'000);
//   co_await list;
//   if (list.Succeeded()) Read(list.Bytes());
class Download : public Wait {
 public:
  // More bytes than the limit are a failure.
  Download(std::string address, size_t sizeLimit);
  Download(const Download&) = delete;
  ~Download() override;

  static std::string AddressOfFile(const std::string& absolutePath);
  // For simulated time, which would run away from them: blocks until all that have begun are done.
  static void FinishAll();

  bool IsDone() const;
  bool IsOver() override { return IsDone(); }
  float Progress() const;  // 0 to 1

  // Once it is done. A status from 400 on is an error; a file has status 200.
  bool Succeeded() const { return IsDone() && Error().empty(); }
  int Status() const;
  const std::string& Error() const;
  const std::string& Bytes() const;

 private:
  struct Transfer;
  const Transfer& Result() const;
  std::shared_ptr<Transfer> transfer;
};
