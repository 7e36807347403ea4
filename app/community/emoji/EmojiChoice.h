#pragma once

#include "components/pages/PageObject.h"

#include <QFont>

/// The emoji that the user can choose from, by groups or by words of his language.
class EmojiChoice : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// 0 for those that were used last, then as the file has them.
    Q_PROPERTY(int group MEMBER m_group NOTIFY changed)
    /// Looks through all groups, once there is something in it.
    Q_PROPERTY(QString search MEMBER m_search NOTIFY changed)
    Q_PROPERTY(QStringList shown READ shown NOTIFY changed)
    /// Other fonts draw some of them as letters.
    Q_PROPERTY(QFont font READ font CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;
    QStringList shown() const;
    static QFont font();
    /// Remembers it among the last ones.
    Q_INVOKABLE void use(const QString &emoji);

signals:
    void changed();

private:
    QStringList latest() const;
    QStringList found() const;

    int m_group = 0;
    QString m_search;
};
