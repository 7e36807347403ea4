#pragma once

#include "core/record/Record.h"
#include "gallery/atlas/MotifNames.h"

/// What patterns of the gallery show, such as cats.
struct MotifSubject {
    Q_GADGET
    Q_PROPERTY(QString cover READ cover)
    FIELD(qint64, id)
    FIELD(QString, nameEn)
    FIELD(QString, nameZh)
    /// How many patterns there are.
    FIELD(int, assetCount)
    FIELD(QString, coverImageUrl)
    FIELD(QString, coverBase64)

    bool operator==(const MotifSubject &) const = default;
    void finishReading(const QJsonObject &) { dropDamaged(coverBase64, coverImageUrl); }

    Q_INVOKABLE QString name(const QString &language) const { return motifText(language, nameZh, nameEn); }
    /// Empty when there is none.
    QString cover() const { return pictureAddress(coverBase64, coverImageUrl); }
};
