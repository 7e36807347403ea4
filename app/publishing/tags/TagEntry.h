#pragma once

#include "api/tags/Tags.h"
#include "components/forms/Form.h"

#include <QTimer>

/// Words that the user writes to have a work found by them, and those that others have used already.
class TagEntry : public Form {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QStringList tags READ tags WRITE setTags NOTIFY changed)
    Q_PROPERTY(int most READ most CONSTANT)
    Q_PROPERTY(int longest READ longest CONSTANT)
    /// What the user is writing. A space ends a tag.
    Q_PROPERTY(QString text READ text WRITE setText NOTIFY changed)
    /// Each an ArtworkTag.
    Q_PROPERTY(QVariantList suggestions READ suggestions NOTIFY changed)
    /// They stay while one after the other is picked, until the user empties the line.
    Q_PROPERTY(bool isSuggesting MEMBER m_isSuggesting NOTIFY changed)
    Q_PROPERTY(PageAction *searching MEMBER searching CONSTANT)

public:
    explicit TagEntry(QObject *parent = nullptr);

    static int most() { return 10; }
    static int longest() { return 20; }
    QStringList tags() const { return value("tags").toStringList(); }
    void setTags(const QStringList &tags) { begin({{"tags", tags}}); }
    QString text() const { return typed("text"); }
    void setText(const QString &text);
    QVariantList suggestions() const;
    PageAction *const searching = new PageAction(this, PageAction::ByPage);

    /// Leaves only letters and digits of a text that is typed.
    Q_INVOKABLE static QString allowed(const QString &text);
    /// Takes a tag, unless it is there already or there are enough, and lets the user write the next one.
    Q_INVOKABLE void add(const QString &tag);
    Q_INVOKABLE void remove(int index);

protected:
    /// Answers all tags.
    QCoro::Task<QVariant> send() override;

private:
    void search();

    QString m_wanted;
    QList<ArtworkTag> m_found;
    bool m_isSuggesting = false;
    QTimer m_pause;
};
