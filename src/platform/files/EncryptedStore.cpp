#include "platform/files/EncryptedStore.h"

#include <openssl/evp.h>

#include "platform/base/Codecs.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace files {

namespace {

constexpr std::string_view MAGIC = "store1";
constexpr std::size_t KEY = 32, NONCE = 12, TAG = 16;

unsigned char* bytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* bytesOf(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

using Cipher = std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)>;

std::string seal(std::string_view clear, std::string_view key) {
    std::string nonce = base::secureRandomBytes(NONCE), tag(TAG, '\0'), sealed(clear.size(), '\0');
    const Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int length = 0;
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
    if (!file.starts_with(MAGIC) || file.size() < head || key.size() != KEY) return {};
    const std::string_view nonce = file.substr(MAGIC.size(), NONCE), sealed = file.substr(head);
    std::string tag(file.substr(MAGIC.size() + NONCE, TAG)), clear(sealed.size(), '\0');
    const Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int length = 0;
    const bool works =
        EVP_DecryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, bytesOf(key), bytesOf(nonce)) &&
        EVP_DecryptUpdate(cipher.get(), bytesOf(clear), &length, bytesOf(sealed), static_cast<int>(sealed.size())) &&
        EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, TAG, tag.data()) &&
        EVP_DecryptFinal_ex(cipher.get(), bytesOf(clear) + length, &length) > 0;
    return works ? std::optional(clear) : std::nullopt;
}

}  // namespace

EncryptedStore::EncryptedStore(std::string path) : path_(std::move(path)) { load(); }

std::optional<std::string> EncryptedStore::key() const {
    const std::string place = path_ + ".key";
    const auto known = read(place);
    if (known && known->size() == KEY) return known;
    const std::string fresh = base::secureRandomBytes(KEY);
    return write(place, fresh) ? std::optional(fresh) : std::nullopt;  // made for the user alone
}

void EncryptedStore::load() {
    if (!exists(path_)) return;
    const auto file = read(path_), secret = key();
    const auto clear = file && secret ? unseal(*file, *secret) : std::nullopt;
    const auto blocks = clear ? Value::tryParse(*clear) : std::nullopt;
    if (!blocks || !blocks->isMap()) {
        base::log("Store", LogLevel::WARN, "The store was damaged and begins anew.");
        std::rename(path_.c_str(), (path_ + ".damaged").c_str());
        return;
    }
    for (const auto& [name, block] : blocks->entries())
        if (const auto* text = block.asText()) blocks_[name] = base::fromBase64(*text).value_or("");
}

bool EncryptedStore::save() const {
    Value blocks = Value::map();
    for (const auto& [name, block] : blocks_) blocks.set(name, base::base64(block));
    const auto secret = key();
    return secret && write(path_, seal(blocks.write(), *secret));
}

std::optional<std::string> EncryptedStore::get(std::string_view name) const {
    const auto found = blocks_.find(name);
    return found == blocks_.end() ? std::nullopt : std::optional(found->second);
}

bool EncryptedStore::set(std::string_view name, std::string_view bytes) {
    const auto found = blocks_.find(name);
    if (found != blocks_.end() && found->second == bytes) return true;
    blocks_[std::string(name)] = bytes;
    return save();
}

bool EncryptedStore::remove(std::string_view name) {
    const auto found = blocks_.find(name);
    if (found == blocks_.end()) return true;
    blocks_.erase(found);
    return save();
}

bool EncryptedStore::reset() {
    blocks_.clear();
    return save();
}

}  // namespace files
