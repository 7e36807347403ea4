#pragma once

#include "beads/systems/BeadBrand.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"
#include "patterns/document/PatternDocument.h"
#include "tasks/groups/TaskGroups.h"
#include "tasks/records/BeadTask.h"

#include <QImage>

/// The bead tasks that the user is about to make of a document. It must have his beads before they can be made.
class NewTasks : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Stage stage MEMBER m_stage NOTIFY changed)
    /// The key of the text that tells why there can be no task.
    Q_PROPERTY(QString refusal MEMBER m_refusal NOTIFY changed)
    Q_PROPERTY(PatternDocument document READ document NOTIFY changed)
    Q_PROPERTY(QString brandName READ brandName NOTIFY changed)
    /// Some of the codes that the brand lacks although the document claims to have its beads.
    Q_PROPERTY(QString unknownCodes MEMBER m_unknownCodes NOTIFY changed)
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY changed)
    /// Those that tasks can belong to.
    Q_PROPERTY(LoadedValue *groups READ groups CONSTANT)
    Q_PROPERTY(PageAction *creating MEMBER creating CONSTANT)

public:
    enum Stage { Loading, Refused, OtherBeads, Ready };
    Q_ENUM(Stage)

    using PageObject::PageObject;

    void classBegin() override;

    /// Takes a document of the library by its id, or any other as a PatternDocument. One that the library lacks comes
    /// there with its first task.
    Q_INVOKABLE void open(const QString &docId, const QVariant &document);
    /// `addedGroup` tells its id. One with this name that is there already will do.
    Q_INVOKABLE void addGroup(const QString &name, const QString &note);
    /// Without a title they are called like the document; an invalid day plans nothing, and an empty group is none.
    Q_INVOKABLE void create(int count, const QString &title, const QString &note, const QDateTime &plannedAt,
                            const QString &groupId);

    LoadedValue *groups() { return &m_groups; }
    PageAction *const creating = new PageAction(this);

signals:
    void changed();
    void addedGroup(const QString &id);
    void created(const QStringList &taskIds);

private:
    const PatternDocument &document() const { return m_document; }
    QString brandName() const { return m_brand.name; }

    [[nodiscard]] QCoro::Task<QList<BeadTaskGroup>> loadGroups();
    [[nodiscard]] QCoro::Task<> start(QString docId);
    [[nodiscard]] QCoro::Task<> prepare(QString docId);
    void finish(const QList<BeadTaskSummary> &tasks);

    Stage m_stage = Loading;
    QString m_refusal;
    PatternDocument m_document;
    BeadTaskPattern m_pattern;
    BeadBrand m_brand;
    QString m_unknownCodes;
    QImage m_picture;
    LoadedValue m_groups{[this] { return loadGroups(); }};
    PageAction m_addingGroup{this};
};
