/*
 * Runs a shop around a book of orders. Initialize must come first: it sets the listener and the
 * products, reads the book and reports what is unfinished. An accepted card leads to Sell, which
 * books the order before Report passes it to the game. The order stays unfinished until the game
 * answers that it is complete; Finish then keeps it as proof of ownership or, for a consumable,
 * strikes it out.
 */
#include "runtime/platform/store/LocalStore.h"

#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/platform/StandInCard.h"
#include "runtime/platform/store/Receipt.h"
#include "runtime/storage/Json.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"
#include "runtime/time/MainThread.h"

namespace {
LocalStore localStore;

std::filesystem::path BooksFile() { return std::filesystem::path(Saved::Folder()) / "Store.json"; }
}  // namespace

StoreService& StoreService::Current() { return localStore; }

void LocalStore::Initialize(Ref<IStoreListener> newListener, std::vector<StoreProduct> wanted) {
  Note(FormatFixed("initialize {0} products", wanted.size()));
  listener = newListener;
  products = std::move(wanted);
  if (Fails()) return Tell([](IStoreListener& game) { game.OnInitializeFailed("PurchasingUnavailable"); });
  ReadBooks();
  UpdateProducts();
  Tell([this](IStoreListener& game) { game.OnInitialized(*this); });
  ReportUnfinished();
}

void LocalStore::InitiatePurchase(const std::string& id) {
  Note("buy " + id);
  const StoreProduct& product = *WithID(id);
  if (Fails()) return Refuse(id, "PaymentDeclined");
  // A priced product carries a receipt as long as an order for it is booked. That refuses what is
  // owned, and also a consumable not yet delivered; once delivered, it can be bought again.
  if (!product.receipt.empty()) return Refuse(id, "DuplicateTransaction");
  Ref<StandInCard> card = StandInCard::Show("Purchase");
  if (!card) return Refuse(id, "PurchasingUnavailable");
  card->subject->text = Format("{0:F2} {1}", product.localizedPrice, product.isoCurrencyCode);
  card->onClosed = [this, id](bool accepted) { accepted ? Sell(id) : Refuse(id, "UserCancelled"); };
}

void LocalStore::RestoreTransactions(std::function<void()> done) {
  Note("restore");
  if (!Fails())
    for (Order& order : books.orders) {
      // A finished order is reported under a new number: with the counter at 7 it becomes "8".
      // This must precede Report, which copies the order, because Finish looks for the same
      // number.
      if (order.isFinished) order.transaction = std::to_string(++books.transactions);
      Report(order);
    }
  Tell([done](IStoreListener&) { done(); });
}

bool LocalStore::Set(const std::string& setting, const std::string& value) {
  if (setting == "unavailable") {
    withdrawn.insert(value);
    UpdateProducts();
    return true;
  }
  if (setting != "defer" || (value != "on" && value != "off")) return false;
  defers = value == "on";
  // Stands for the payment's arrival: the waiting orders are reported once more.
  if (!defers) ReportUnfinished();
  return true;
}

void LocalStore::Sell(const std::string& id) {
  auto now = static_cast<int64_t>(Calendar::UtcNow().UnixSeconds() * 1000);
  books.orders.push_back({id, std::to_string(++books.transactions), now});
  // Written before the game hears of it, so that an order left unanswered is still there to report
  // at the next start.
  WriteBooks();
  Report(books.orders.back());
}

void LocalStore::Refuse(const std::string& id, const std::string& reason) {
  // The product is copied now, since the list may be rebuilt before the news arrives.
  Tell([product = *WithID(id), reason](IStoreListener& game) { game.OnPurchaseFailed(product, reason); });
}

void LocalStore::Report(const Order& order) {
  // An order for a product that the game no longer lists stays in the books, unreported.
  if (!WithID(order.product)) return;
  StoreProduct product = *WithID(order.product);
  // Goes on the copy, so that the game sees this order's receipt even if the listed product
  // carries another or none.
  AttachReceipt(product, order);
  Tell([this, product, order](IStoreListener& game) {
    bool isComplete = game.ProcessPurchase(product) == PurchaseProcessingResult::Complete;
    Note((isComplete ? "complete " : "pending ") + product.id);
    if (isComplete) Finish(order);
  });
}

void LocalStore::ReportUnfinished() {
  for (const Order& order : books.orders)
    if (!order.isFinished) Report(order);
}

void LocalStore::Finish(const Order& order) {
  // Searched anew by number, because the orders may have moved since the copy was made. If one was
  // reported twice and is already struck out, nothing happens.
  auto booked = std::ranges::find(books.orders, order.transaction, &Order::transaction);
  if (booked == books.orders.end()) return;
  booked->isFinished = true;
  if (WithID(order.product)->isConsumable) books.orders.erase(booked);
  WriteBooks();
}

void LocalStore::Tell(std::function<void(IStoreListener&)> news) {
  // Takes the listener of this moment along. If there is none when the main thread gets to it, the
  // news is dropped, and with it the end of a restore.
  Answer([game = listener, news] {
    MainThread::Run([game, news] {
      if (game) news(*game);
    });
  });
}

void LocalStore::ReadBooks() {
  books = {};
  if (Saved::Folder().empty()) return;
  Guarded("the local store's books", [&] { books = FromJson<Books>(SaveFile::Read(BooksFile()).value_or("{}")); });
}

void LocalStore::WriteBooks() {
  // Stands before the test for a folder, so the products' receipts follow the books even when
  // nothing can be written.
  UpdateProducts();
  if (Saved::Folder().empty()) return;
  Guarded("the local store's books", [&] { SaveFile::Write(BooksFile(), ToJson(books)); });
}

void LocalStore::UpdateProducts() {
  Ref<LocalStorePrices> prices = Content::Load<LocalStorePrices>("Data/LocalStore");
  for (StoreProduct& product : products) {
    // Starts again from id and kind alone; otherwise the receipt of an order since struck out
    // would remain. A product without a price stays like this, not available.
    product = {product.id, product.isConsumable};
    if (!prices || !prices->cents.contains(product.id)) continue;
    product.availableToPurchase = !withdrawn.contains(product.id);
    // 499 cents become 4.99.
    product.localizedPrice = prices->cents.at(product.id) / 100.0;
    product.isoCurrencyCode = prices->currency;
    // With several orders for one product, the last one's receipt stays.
    for (const Order& order : books.orders)
      if (order.product == product.id) AttachReceipt(product, order);
  }
}

void LocalStore::AttachReceipt(StoreProduct& product, const Order& order) {
  product.receipt = Receipt::Write(order.milliseconds);
  product.transactionId = order.transaction;
}
