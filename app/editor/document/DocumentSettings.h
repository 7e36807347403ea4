#pragma once

#include "patterns/document/PatternDocument.h"

/// What the user says of a document besides drawing it.
struct DocumentSettings {
    QString name;
    /// Its id; empty for none.
    QString folder;
    DesignStage designStage = DesignStage::draft;

    static DocumentSettings of(const PatternDocument &document)
    {
        return {document.name, document.category, document.designStage};
    }
    void applyTo(PatternDocument &document) const
    {
        document.name = name;
        document.category = folder;
        document.designStage = designStage;
    }

    bool operator==(const DocumentSettings &) const = default;
};
