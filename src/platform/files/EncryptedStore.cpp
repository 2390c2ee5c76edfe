/*
 * Keeps named blocks in memory and writes them all as one encrypted file with a copy. set() notes
 * a change and starts a timer, after which saveLater() hands a snapshot to work beside the loop;
 * remove(), reset() and the destructor save directly. File holds key, paths and mutex and is
 * shared with that work, so it may outlive the store. changes_ numbers the states, and by it
 * File::save() drops a snapshot that comes after a newer one.
 */
#include "platform/files/EncryptedStore.h"

#include <openssl/evp.h>

#include <mutex>

#include "platform/base/Codecs.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace files {

namespace {

constexpr std::string_view MAGIC = "store1";
// In bytes. With the 6 of MAGIC the head takes 6 + 12 + 16 = 34; the sealed part behind it is as
// long as the clear text, as GCM does not pad.
constexpr std::size_t KEY = 32, NONCE = 12, TAG = 16;

unsigned char* bytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* bytesOf(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

using Cipher = std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)>;

std::string seal(std::string_view clear, std::string_view key) {
    // GCM must not meet the same nonce twice under one key, so each sealing draws a new one.
    std::string nonce = base::secureRandomBytes(NONCE), tag(TAG, '\0'), sealed(clear.size(), '\0');
    const Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int length = 0;
    // OpenSSL reads 32 bytes of key without being told a length. save() calls this only after
    // hasKey() has checked it.
    const bool works =
        EVP_EncryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, bytesOf(key), bytesOf(nonce)) &&
        EVP_EncryptUpdate(cipher.get(), bytesOf(sealed), &length, bytesOf(clear), static_cast<int>(clear.size())) &&
        EVP_EncryptFinal_ex(cipher.get(), bytesOf(sealed) + length, &length) &&
        EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_GET_TAG, TAG, tag.data());
    if (!works) throw std::runtime_error("The store cannot be encrypted.");
    return std::string(MAGIC) + nonce + tag + sealed;
}

std::optional<std::string> unseal(std::string_view file, std::string_view key) {
    const std::size_t head = MAGIC.size() + NONCE + TAG;
    // A missing key or file arrives as an empty string and ends here, before the key is read.
    if (!file.starts_with(MAGIC) || file.size() < head || key.size() != KEY) return {};
    const std::string_view nonce = file.substr(MAGIC.size(), NONCE), sealed = file.substr(head);
    std::string tag(file.substr(MAGIC.size() + NONCE, TAG)), clear(sealed.size(), '\0');
    const Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int length = 0;
    // The tag must be set before the last step, which compares it and fails when the key, the
    // nonce or a sealed byte differs. Until then the clear text is unproven and is not given out.
    const bool works =
        EVP_DecryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, bytesOf(key), bytesOf(nonce)) &&
        EVP_DecryptUpdate(cipher.get(), bytesOf(clear), &length, bytesOf(sealed), static_cast<int>(sealed.size())) &&
        EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, TAG, tag.data()) &&
        EVP_DecryptFinal_ex(cipher.get(), bytesOf(clear) + length, &length) > 0;
    return works ? std::optional(clear) : std::nullopt;
}

using Blocks = std::map<std::string, std::string, std::less<>>;

}  // namespace

// Written beside the loop, and on it by those who must know at once: an older state never replaces a newer one.
struct EncryptedStore::File {
    explicit File(std::string place) : path(std::move(place)) {}

    bool hasKey() {
        if (key.size() == KEY) return true;
        key = read(keyPath).value_or("");
        if (key.size() == KEY) return true;
        const std::string fresh = base::secureRandomBytes(KEY);
        // A key that could not be written is not used, or the next run could not open the file.
        if (write(keyPath, fresh)) key = fresh;  // made for the user alone
        return key.size() == KEY;
    }
    // None: there is nothing, or file and copy are damaged.
    std::optional<Value> load() {
        if (const auto blocks = open(read(keyPath).value_or(""), read(path).value_or(""))) return blocks;
        const std::string copy = read(copyPath).value_or("");
        // substr() throws when it starts behind the end, so a short or missing copy is cut at its
        // own length and gives an empty file.
        const std::string_view file = std::string_view(copy).substr(std::min(KEY, copy.size()));
        const auto blocks = open(copy.substr(0, KEY), file);
        if (!blocks) return {};
        base::log("Store", LogLevel::WARN, "The store was damaged. Its copy takes its place.");
        // open() has just set the key to the one from the copy. Both are written back, since they
        // fit only each other.
        write(keyPath, key), write(path, file);
        return blocks;
    }
    std::optional<Value> open(const std::string& itsKey, std::string_view file) {
        const auto clear = unseal(file, itsKey);
        const auto blocks = clear ? Value::tryParse(*clear) : std::nullopt;
        if (!blocks || !blocks->isMap()) return {};
        // Set only when the file has opened and holds a map, so a failed try leaves the key as it
        // was.
        key = itsKey;
        return blocks;
    }
    bool save(const Blocks& blocks, std::uint64_t change) {
        // Saves come from the loop and from beside it; the mutex guards key, saved and the order
        // of the files.
        const std::lock_guard lock(writing);
        // If remove() has saved state 6, a late snapshot 5 is dropped and counts as saved. A store
        // that never changed has 0 in both and writes nothing.
        if (change <= saved) return true;
        Value all = Value::map();
        for (const auto& [name, block] : blocks) all.set(name, base::base64(block));
        const std::string file = hasKey() ? seal(all.write(), key) : "";
        if (file.empty() || !write(path, file)) return false;
        // The copy need not wait for the disk, as the file itself is already there.
        if (!write(copyPath, key + file, false)) files::remove(copyPath);  // it may hold what was to be forgotten
        saved = change;
        return true;
    }

    const std::string path, keyPath = path + ".key", copyPath = path + ".copy";  // the last holds key and file
    std::string key;
    std::mutex writing;
    std::uint64_t saved = 0;
};

EncryptedStore::EncryptedStore(const std::string& path) : file_(std::make_shared<File>(path)) { load(path); }

EncryptedStore::~EncryptedStore() {
    // Sealing can throw, and an exception that leaves a destructor ends the program.
    try {
        saved(file_->save(blocks_, changes_));
    } catch (const std::exception& error) {
        base::log("Store", LogLevel::ERROR, error.what());
    }
}

void EncryptedStore::load(const std::string& path) {
    // Runs without the mutex: this is called from the constructor, before any save can begin.
    const auto blocks = file_->load();
    if (!blocks) {
        if (!exists(path)) return;
        base::log("Store", LogLevel::WARN, "The store was damaged and begins anew.");
        // Moved aside because the next save would replace it.
        std::rename(path.c_str(), (path + ".damaged").c_str());
        return;
    }
    // Entries that are not text are passed over; text that does not decode becomes an empty block.
    for (const auto& [name, block] : blocks->entries())
        if (const auto* text = block.asText()) blocks_[name] = base::fromBase64(*text).value_or("");
}

std::optional<std::string> EncryptedStore::get(std::string_view name) const {
    const auto found = blocks_.find(name);
    return found == blocks_.end() ? std::nullopt : std::optional(found->second);
}

void EncryptedStore::set(std::string_view name, std::string_view bytes) {
    const auto found = blocks_.find(name);
    if (found != blocks_.end() && found->second == bytes) return;
    blocks_[std::string(name)] = bytes;
    ++changes_;
    // Later changes in the same turn find the timer running and go out with the same save.
    if (!saving_.running()) saving_ = loop::after(0, on(this, &EncryptedStore::saveLater));
}

void EncryptedStore::saveLater() {
    // The work gets copies and its own hold on the file, not the store, whose blocks may change or
    // end meanwhile.
    const auto work = [file = file_, blocks = blocks_, change = changes_] { return Any(file->save(blocks, change)); };
    loop::Loop::current().beside(work, on(this, &EncryptedStore::saved));
}

void EncryptedStore::saved(bool isSaved) {
    if (!isSaved) base::log("Store", LogLevel::WARN, "The disk does not take what was stored.");
}

bool EncryptedStore::remove(std::string_view name) {
    const auto found = blocks_.find(name);
    if (found == blocks_.end()) return true;
    blocks_.erase(found);
    // When this fails the block is gone from memory but may still be on the disk. File::saved then
    // stays behind changes_, so a later save, at the latest the destructor's, tries again.
    return file_->save(blocks_, ++changes_);
}

bool EncryptedStore::reset() {
    blocks_.clear();
    return file_->save(blocks_, ++changes_);
}

}  // namespace files
