#pragma once

#include "core/record/Record.h"
#include "core/sharing/SharedObjects.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroTask>
#include <QJSValue>
#include <QPointer>
#include <QQuickItem>
#include <functional>
#include <limits>

class LanguageController;
class PageStack;

/// Opens what lies above the pages: dialogs, sheets, menus, toasts and the loading overlay.
class Layers : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Layers)

    /// The item that everything opens in. LayerHost sets it.
    Q_PROPERTY(QQuickItem *host READ host WRITE setHost)

public:
    explicit Layers(const LanguageController &language)
        : m_language(language)
    {
    }

    const LanguageController &language() const { return m_language; }

    QQuickItem *host() const { return m_host; }
    /// Ends whatever is open in the host before.
    void setHost(QQuickItem *host);

    /// A page that opens would lie below whatever is open. That makes room, and is there again, as it was, once the
    /// user comes back.
    void makeRoomFor(const PageStack &pages);

    /// Shows a view made from Layer and waits for its answer:
    ///
    ///     const QVariantMap question{{"name", …}, {"folder", …}};
    ///     const QVariant settings = co_await layers.ask("Tessellane.Editor/SaveSettingsDialog", question);
    ///
    /// The answer is invalid when the view closed without one or its window went away. (GCC 12 takes no braces
    /// in the line that waits.)
    [[nodiscard]] QCoro::Task<QVariant> ask(QString view, QVariantMap properties = {});

    /// Shows a view in the same way and hands its answer to a function. Returns the view, to change or close it.
    Q_INVOKABLE QObject *open(const QString &view, const QVariantMap &properties = {}, const QJSValue &answered = {});

    /// Asks a {title, message, confirmLabel, destructive}, and calls the function only if the user wants it. C++ has
    /// Confirmation.h for this.
    Q_INVOKABLE void confirm(const QVariantMap &question, const QJSValue &confirmed);
    static constexpr auto confirmDialog = "Tessellane.Components/ConfirmDialog";

    /// Hands what a task answers to a function of a view, if there still is a window then.
    template <class Answer> void handOn(QCoro::Task<Answer> task, const QJSValue &answered)
    {
        const auto wait = [](QPointer<Layers> self, QCoro::Task<Answer> task, QJSValue answered) -> QCoro::Task<> {
            const Answer answer = co_await task;
            if (self)
                self->callView(answered, FieldForm<Answer>::show(answer));
        };
        runAlone(wait(this, std::move(task), answered));
    }

    /// Closes without an answer all that the user may close, or only what lies above the pages from the first to the
    /// last of these ids, as they go.
    void closeAll(int firstPage = 0, int lastPage = std::numeric_limits<int>::max());

    /// Shows a message for a moment. Options: duration (in ms), position ("bottom" or "center"), tone, which names a
    /// colour of AppColors, and topic: a newer message on it takes the place of the last one.
    Q_INVOKABLE void showToast(const QString &text, const QVariantMap &options = {});
    /// Shows the text of a key as such a message.
    void tell(const QString &textKey, const QVariantMap &values = {}, const QVariantMap &options = {});
    /// Shows why something did not work, long enough to read it. C++ has FailureToast.h for this.
    Q_INVOKABLE void tellFailure(const QString &text);

signals:
    void toastWanted(const QString &text, const QVariantMap &options);

private:
    using Answered = std::function<void(const QVariant &)>;

    void callView(const QJSValue &function, const QVariant &value) const;
    QObject *show(const QString &view, QVariantMap properties, Answered answered);
    QObject *make(const QString &view, QVariantMap properties) const;
    void finish(QObject *view, const QVariant &answer);
    Q_SLOT void takeAnswer();

    struct OpenLayer {
        QObject *view;
        Answered answered;
        /// The id of the page that it lies above.
        int page;
        bool isAside = false;
    };
    void stepAside();
    void comeBack();

    const LanguageController &m_language;
    QPointer<QQuickItem> m_host;
    const PageStack *m_pages = nullptr;
    /// The latest one last.
    QList<OpenLayer> m_open;
};
