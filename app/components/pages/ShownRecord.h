#pragma once

#include "api/changes/ServerRecords.h"
#include "api/session/AuthNotifier.h"
#include "components/pages/PageObject.h"
#include "core/failure/Failure.h"

#include <optional>

/// A record of the server as a page shows it, in whatever state that is. Each kind has a ShownRecordOf, and a
/// RecordPane shows it.
class ShownRecord : public PageObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each kind of record has a class of its own")

    Q_PROPERTY(qint64 recordId MEMBER m_id)
    /// Undefined while nothing is known of it. Whoever has it from a list sets it, and that is shown until the server
    /// has told the rest.
    Q_PROPERTY(QVariant record READ record WRITE setRecord NOTIFY changed)
    Q_PROPERTY(Content content READ content NOTIFY changed)
    /// Whether its marks are those of whoever is signed in now. Else a press would take back an earlier like.
    Q_PROPERTY(bool upToDate READ isUpToDate NOTIFY changed)
    /// It has been deleted, maybe on a page above, or this user may not see it.
    Q_PROPERTY(bool isGone READ isGone NOTIFY changed)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)

public:
    enum Content { Loading, Failed, Shown };
    Q_ENUM(Content)

    using PageObject::PageObject;

    void componentComplete() override;

    virtual QVariant record() const = 0;
    virtual void setRecord(const QVariant &known) = 0;
    virtual Content content() const;
    bool isUpToDate() const { return m_isUpToDate; }
    bool isGone() const;

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    /// Asks the server. What is shown stays until it answers.
    Q_INVOKABLE void load();
    /// Asks where what is shown does not hold any more, as after a decision: then a failure takes its place.
    Q_INVOKABLE void renew();

signals:
    void changed();
    /// Somebody has deleted it. When its own loading finds it missing, that is a failure instead, for its reader to
    /// see.
    void removed();

protected:
    qint64 id() const { return m_id; }
    /// For what has to know the record before it can go on. Fails like the request.
    [[nodiscard]] virtual QCoro::Task<> fetchAnew() = 0;

    void follow(const ServerRecords &records);
    /// Under which id changes of it are told.
    virtual QVariant idOfChanges() const { return m_id; }
    /// Some of its fields have these values now.
    virtual void update(const QJsonObject &values) = 0;

    qint64 m_id = 0;
    bool m_isUpToDate = false;
    /// Counts the requests. The answers up to one of them do not hold any more.
    int m_attempt = 0;
    int m_outdated = 0;

private:
    bool m_isRemoved = false;
};

/// Shows a record, follows what its Records tell of it, and loads it anew for another user:
///
///     class ShownTopic : public ShownRecordOf<Topic, Topics> {
///         Q_OBJECT
///         QML_ELEMENT
///         QCoro::Task<Topic> fetch() override { return shared<Topics>().fetchTopic(id()); }
///     };
///
/// `ShownTopic { id: shown; recordId: page.topicId }` has it as `shown.record`.
template <Record Type, std::derived_from<ServerRecords> Records> class ShownRecordOf : public ShownRecord {
public:
    using ShownRecord::ShownRecord;

    void classBegin() override
    {
        ShownRecord::classBegin();
        follow(this->template shared<Records>());
        if constexpr (requires(Type & record) { record.forgetMarks(); })
            connect(&this->template shared<AuthNotifier>(), &AuthNotifier::userChanged, this, [this] {
                if (m_record)
                    m_record->forgetMarks(); // they were those of somebody else
                emit changed();
            });
    }

    QVariant record() const override { return m_record ? QVariant::fromValue(*m_record) : QVariant(); }
    void setRecord(const QVariant &known) override
    {
        if (!known.canConvert<Type>())
            return;
        m_record = known.value<Type>();
        emit changed();
    }

protected:
    [[nodiscard]] virtual QCoro::Task<Type> fetch() = 0;
    /// The server has answered.
    virtual void take(const Type &record) { m_record = record; }

    [[nodiscard]] QCoro::Task<> fetchAnew() final
    {
        const QPointer self(this);
        const int attempt = ++m_attempt;
        std::optional<Type> record;
        try {
            record = co_await fetch();
        } catch (const Failure &) {
            if (self && attempt == m_attempt)
                throw;
        }
        if (!self || !record || attempt <= m_outdated)
            co_return;
        m_outdated = attempt;
        take(*record);
        m_isUpToDate = true;
        emit changed();
    }
    void update(const QJsonObject &values) override { updateRecord(*m_record, values); }

    std::optional<Type> m_record;
};
