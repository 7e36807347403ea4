#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "core/json/JsonText.h"

/// Something that a user did in the program, and for how long.
struct Footprint {
    Q_GADGET
    /// Tells them apart, as they have no id.
    FIELD(QString, key)
    FIELD(QString, action)
    FIELD(QString, target)
    /// In seconds.
    FIELD(qint64, duration)
    FIELD(QString, createdAt)
    FIELD(QString, platform)

    void finishReading(const QJsonObject &json) { key = writeJson(json); }
    bool operator==(const Footprint &) const = default;
};

/// What a user has done, the latest first.
class Footprints : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString userUuid MEMBER m_userUuid REQUIRED)
    Q_PROPERTY(PagedList *entries READ entries CONSTANT)
    Q_PROPERTY(int total MEMBER m_total NOTIFY counted)

public:
    using PageObject::PageObject;
    void componentComplete() override { m_entries.loadAtFirstLook(); }

    PagedList *entries() { return &m_entries; }

signals:
    void counted();

private:
    [[nodiscard]] QCoro::Task<ListPage<Footprint>> fetch(int page, int pageSize);

    QString m_userUuid;
    int m_total = 0;
    PagedListOf<Footprint, &Footprint::key> m_entries{[this](int page, int pageSize) { return fetch(page, pageSize); }};
};
