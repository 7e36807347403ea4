#pragma once

#include "patterns/document/PatternDocument.h"

/// What the user says of a document besides drawing it.
struct DocumentSettings {
    QString name;
    /// Its id; empty for none.
    QString folder;
    DesignStage designStage = DesignStage::draft;

    /// Takes a PatternDocument or a DocumentSummary.
    template <class Document> static DocumentSettings of(const Document &document)
    {
        return {document.name, document.category, document.designStage};
    }
    void applyTo(PatternDocument &document) const
    {
        document.name = name;
        document.category = folder;
        document.designStage = designStage;
    }

    /// What was changed here since both sides knew the same, and for all else what the library has.
    DocumentSettings mergedWith(const DocumentSettings &stored, const DocumentSettings &known) const
    {
        const auto merge = [&](auto setting) {
            return this->*setting == known.*setting ? stored.*setting : this->*setting;
        };
        return {merge(&DocumentSettings::name), merge(&DocumentSettings::folder),
                merge(&DocumentSettings::designStage)};
    }

    bool operator==(const DocumentSettings &) const = default;
};
