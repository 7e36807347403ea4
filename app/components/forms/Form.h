#pragma once

#include "components/files/PhotoList.h"
#include "components/forms/FormValue.h"
#include "components/pages/PersonalObject.h"

#include <QJsonObject>

/// What somebody fills in and sends: values with their rules, what is wrong with them, and whose they are.
///
///     class SuggestionForm : public Form {
///         Q_OBJECT
///         QML_ELEMENT
///     public:
///         explicit SuggestionForm(QObject *parent = nullptr)
///             : Form({textValue("title", required("suggestionTitleInvalid")), choiceValue("category", 1)}, parent)
///         {
///         }
///     protected:
///         QCoro::Task<QVariant> send() override
///         {
///             co_await shared<Suggestions>().submit(written());
///             co_return true;
///         }
///     };
///
/// A FormPage, a FormDialog or any view with such a `form` shows it. The fields in there, such as
/// `FormLine { name: "title" }`, find it by themselves. What is written stays until the server has taken it, and
/// belongs to the user who wrote it.
class Form : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

    /// As they were typed or chosen, by their names.
    Q_PROPERTY(QVariantMap values READ values NOTIFY changed)
    /// The keys of the texts that tell what is wrong with them, since the last try to send.
    Q_PROPERTY(QVariantMap faults READ faults NOTIFY changed)
    /// The photos that go along, if any. Their name is "photos".
    Q_PROPERTY(PhotoList *photos READ photos WRITE setPhotos NOTIFY changed)
    /// The key of the text that tells what the user would lose now, or nothing.
    Q_PROPERTY(QString loss READ loss NOTIFY changed)
    /// There is nothing for this user to fill in, and he knows why. A FormPage closes then.
    Q_PROPERTY(bool isUnavailable MEMBER m_isUnavailable NOTIFY changed)

    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)
    /// Whether the view shows why it could not be sent, see FormFailure. Otherwise a toast does.
    Q_PROPERTY(bool showsFailure MEMBER m_showsFailure)
    Q_PROPERTY(QString failure READ failure NOTIFY changed)

public:
    explicit Form(QList<FormValue> fields, QObject *parent = nullptr);
    void classBegin() override;

    const QVariantMap &values() const { return m_values; }
    const QVariantMap &faults() const { return m_faults; }
    const QString &failure() const { return m_failure; }
    PhotoList *photos() const { return m_photos; }
    void setPhotos(PhotoList *photos);
    virtual QString loss() const;
    virtual bool isReady() const { return true; }
    /// The account that it belongs to. Empty for that of a guest.
    const QString &writer() const { return m_writer; }

    PageAction *const sending = new PageAction(this);

    Q_INVOKABLE void set(const QString &name, const QVariant &value);
    /// Sends it, unless something is wrong with it.
    Q_INVOKABLE void submit();
    /// Lets it close without a question, as all is kept or gone.
    Q_INVOKABLE void forget();
    Q_INVOKABLE void forgetFailure();

signals:
    void changed();
    /// The field that the user should look at first.
    void refused(const QString &name);
    /// The server has taken it. The answer is that of send().
    void succeeded(const QVariant &answer);

protected:
    QVariant value(const QString &name) const { return m_values.value(name); }
    QString typed(const QString &name) const { return value(name).toString(); }
    QString text(const QString &name) const { return typed(name).trimmed(); }
    std::optional<qint64> number(const QString &name) const { return wholeNumberIn(typed(name)); }

    /// For what learns from the server which values there are. Those that it has already stay as they are.
    void add(const FormValue &field);
    /// Takes what is there already. Its names may be in camelCase or snake_case. What the user has changed stays.
    void begin(const QVariantMap &present);
    /// A text that the record lacks is empty.
    template <Record Type> void begin(const Type &record) { beginWith(writeRecord(record)); }
    /// Begins with what only its owner may change: the form closes when he leaves.
    template <class Present> void beginOwn(const Present &present)
    {
        m_isOwn = true;
        begin(present);
    }

    bool isChanged() const;
    /// In the order in which it has them.
    QStringList names() const;
    /// All values for the server; null stands for an empty one.
    QJsonObject written() const;
    /// The same of what was there before the user changed it.
    QJsonObject present() const;
    /// Only those that differ from what was there.
    QJsonObject changes() const;

    /// Returns what its page or dialog closes with; an invalid value when the user has turned back.
    [[nodiscard]] virtual QCoro::Task<QVariant> send() = 0;
    /// Comes right before the server is asked to take it, in a send() that has waited for something else, such as
    /// photos. Tells whether the one who sends it is still there: nothing of his may go out under another account.
    [[nodiscard]] bool setOff();
    /// Comes before send(), for what needs an account. Tells whether the user may go on.
    [[nodiscard]] virtual QCoro::Task<bool> askForAccount();
    /// The key of the text that thanks for it.
    virtual QString thanks(const QVariant &) const { return {}; }
    void forgetUser() override;
    /// Nothing of this belongs to whoever is here now. It shows what was there before.
    virtual void startOver();
    /// Somebody without an account has signed in. What he has written stays.
    virtual void goOnWithAccount() { }
    /// Forgets that, too.
    void clear();

    /// Checks some fields, or all, and leads to the first that is wrong.
    bool isFine(const QStringList &names = {});
    /// Makes something else that it asks the server for. Why that fails is shown as with sending.
    PageAction *addAction();

    bool m_isUnavailable = false;

private:
    const FormValue *find(const QString &name) const;
    bool isChanged(const FormValue &field) const;
    QJsonObject writtenForm(const QVariantMap &values) const;
    void beginWith(const QJsonObject &record);
    void followUser();
    /// Shows why the server refused, beside the field that it concerns. Tells whether there was a place to show it.
    bool showFailure(const QString &textKey);
    [[nodiscard]] QCoro::Task<QVariant> signInAndSend();
    void setOnItsWay(bool isOnItsWay);

    QList<FormValue> m_fields;
    /// What was there before anybody changed it.
    QVariantMap m_present;
    QVariantMap m_values;
    QVariantMap m_faults;
    PhotoList *m_photos = nullptr;
    bool m_showsFailure = false;
    QString m_failure;
    QString m_writer;
    bool m_isOwn = false;
    /// Goes up when its user leaves.
    int m_turn = 0;
    /// That of whoever sends it.
    int m_sendingTurn = 0;
    /// The server is being asked to take it, which goes on without the page.
    bool m_isOnItsWay = false;
    /// Somebody has tried to send it, and the server has not taken it yet.
    bool m_isWanted = false;
};
