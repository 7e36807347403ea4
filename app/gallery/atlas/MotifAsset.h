#pragma once

#include "core/record/Record.h"
#include "gallery/atlas/MotifNames.h"

/// A pattern of the gallery: a picture with a pixel for each cell.
struct MotifAsset {
    Q_GADGET
    Q_PROPERTY(QString picture READ picture)
    FIELD_FROM("rowId", qint64, id)
    FIELD(QString, subjectNameEn)
    FIELD(QString, subjectNameZh)
    FIELD(QString, captionEn)
    FIELD(QString, captionZh)
    /// In cells.
    FIELD(int, width, 16)
    FIELD(int, height, 16)
    FIELD(int, colorCount)
    FIELD(QString, imageUrl)
    FIELD(QString, imageBase64)

    bool operator==(const MotifAsset &) const = default;
    void finishReading(const QJsonObject &) { dropDamaged(imageBase64, imageUrl); }

    /// That of its subject.
    Q_INVOKABLE QString name(const QString &language) const
    {
        return motifText(language, subjectNameZh, subjectNameEn);
    }
    /// May be empty.
    Q_INVOKABLE QString caption(const QString &language) const { return motifText(language, captionZh, captionEn); }
    QString picture() const { return pictureAddress(imageBase64, imageUrl); }
};
