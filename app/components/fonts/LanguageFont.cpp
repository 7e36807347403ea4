#include "LanguageFont.h"

#include <QFont>
#include <QGuiApplication>
#include <QQuickItem>
#include <QQuickWindow>

#ifdef Q_OS_WIN
constexpr bool isWindows = true;
#else
constexpr bool isWindows = false;
#endif

QStringList emojiFonts() { return {"Segoe UI Emoji", "Noto Color Emoji"}; }

static QStringList familiesOf(const QString &languageCode)
{
    // What every Windows 10 has, whatever language it speaks, and what stands in for it elsewhere.
    static const struct {
        QString code, onWindows, elsewhere;
    } ownLetters[] = {
        {"zh", "Microsoft YaHei", "Noto Sans CJK SC"},       {"zh-TW", "Microsoft JhengHei", "Noto Sans CJK TC"},
        {"zh-HK", "Microsoft JhengHei", "Noto Sans CJK HK"}, {"ja", "Yu Gothic UI", "Noto Sans CJK JP"},
        {"ko", "Malgun Gothic", "Noto Sans CJK KR"},         {"th", "Leelawadee UI", "Noto Sans Thai"},
    };
    // Liberation Sans has the widths of Arial.
    QStringList onWindows = {"Arial"};
    QStringList elsewhere = {"Liberation Sans"};
    const auto add = [&](const auto &letters) {
        onWindows += letters.onWindows;
        elsewhere += letters.elsewhere;
    };
    for (const auto &letters : ownLetters) {
        if (letters.code == languageCode)
            add(letters);
    }
    for (const auto &letters : ownLetters) // names of patterns, people and other languages
        add(letters);
    // A font that is missing is looked for anew with each size of text, so those of this system go first.
    QStringList families = isWindows ? onWindows + elsewhere : elsewhere + onWindows;
    families.removeDuplicates();
    return families + emojiFonts() << "sans-serif";
}

static void rewrite(QQuickItem &item, const QStringList &before, const QStringList &now)
{
    QFont font = item.property("font").value<QFont>();
    if (font.families() == before) {
        font.setFamilies(now);
        item.setProperty("font", font);
    }
    for (QQuickItem *child : item.childItems())
        rewrite(*child, before, now);
}

void useFontOf(const QString &languageCode)
{
    QFont font = QGuiApplication::font();
    const QStringList before = font.families();
    const QStringList now = familiesOf(languageCode);
    if (now == before)
        return;
    font.setFamilies(now);
    QGuiApplication::setFont(font);
    // Controls follow by themselves, plain texts don't.
    for (QWindow *window : QGuiApplication::allWindows()) {
        if (const auto *view = qobject_cast<QQuickWindow *>(window))
            rewrite(*view->contentItem(), before, now);
    }
}
