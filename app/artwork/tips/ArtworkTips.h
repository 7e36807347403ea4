#pragma once

#include "artwork/tips/Tips.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"

/// The tips that a work got. What views do not look at is not asked for.
class ArtworkTips : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId READ artworkId WRITE setArtworkId NOTIFY artworkChanged)
    /// A TipInfo.
    Q_PROPERTY(LoadedValue *info READ info CONSTANT)
    /// The latest, each a Tip.
    Q_PROPERTY(LoadedValue *latest READ latest CONSTANT)
    /// Those who gave most, each a TipLeader.
    Q_PROPERTY(LoadedValue *leaders READ leaders CONSTANT)
    /// How many of them.
    Q_PROPERTY(int mostLeaders MEMBER m_mostLeaders)

public:
    using PageObject::PageObject;

    void classBegin() override;

    qint64 artworkId() const { return m_artworkId; }
    void setArtworkId(qint64 id);
    LoadedValue *info() { return &m_info; }
    LoadedValue *latest() { return &m_latest; }
    LoadedValue *leaders() { return &m_leaders; }

signals:
    void artworkChanged();

private:
    qint64 m_artworkId = 0;
    int m_mostLeaders = 5;
    LoadedValue m_info{[this] { return shared<Tips>().fetchInfo(m_artworkId); }};
    LoadedValue m_latest{[this] { return shared<Tips>().fetchLatest(m_artworkId); }};
    LoadedValue m_leaders{[this] { return shared<Tips>().fetchLeaders(m_artworkId, m_mostLeaders); }};
};
