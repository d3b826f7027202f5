#pragma once

#include "libs/docstorage/documents/IDocumentStored.h"
#include "libs/docstorage/storage/IStorage.h"

namespace docstorage {

// Keeps each value as a text field of one document. Until the provider is loaded, it is empty and drops
// writes.
template <class TDocument>
class StorageDocument final : public IStorage {
public:
    explicit StorageDocument(IProviderDocumentStored<TDocument>& documentStored)
        : _provider(documentStored) {}

    void Write(Key key, const StoredValue& value) override {
        if (_provider.IsLoaded()) _provider.WriteField(key, FieldOf(ToStoredText(value)));
    }
    // A field that is no text gives the default for a long or a date, and zero for the other types.
    StoredValue Read(Key key, const StoredValue& defaultValue) override {
        if (!Has(key)) return defaultValue;
        const ValueKind kind = KindOf(defaultValue);
        const Field field = _provider.GetDocument()->GetData()->Get(key);
        if (const auto* text = std::any_cast<std::string>(&field)) return FromStoredText(*text, kind);
        return kind == ValueKind::Long || kind == ValueKind::DateTime ? defaultValue : ZeroLike(defaultValue);
    }
    bool Has(Key key) override {
        if (!_provider.IsLoaded()) return false;
        const std::shared_ptr<TDocument> document = _provider.GetDocument();
        const SharedFields fields = document ? document->GetData() : nullptr;
        return fields && fields->Contains(key);
    }

private:
    IProviderDocumentStored<TDocument>& _provider;
};

}  // namespace docstorage
