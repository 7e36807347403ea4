#include "LanguageFont.h"

#include <QFont>
#include <QGuiApplication>
#include <QQuickItem>
#include <QQuickWindow>

QStringList emojiFonts() { return {"Segoe UI Emoji", "Noto Color Emoji"}; }

static QStringList familiesOf(const QString &languageCode)
{
    // What every Windows 10 has, whatever language it speaks, and what stands in for it elsewhere.
    static const std::pair<QString, QStringList> ownLetters[] = {
        {"zh", {"Microsoft YaHei", "Noto Sans CJK SC"}},       {"zh-TW", {"Microsoft JhengHei", "Noto Sans CJK TC"}},
        {"zh-HK", {"Microsoft JhengHei", "Noto Sans CJK HK"}}, {"ja", {"Yu Gothic UI", "Noto Sans CJK JP"}},
        {"ko", {"Malgun Gothic", "Noto Sans CJK KR"}},         {"th", {"Leelawadee UI", "Noto Sans Thai"}},
    };
    // Liberation Sans stands in for Arial, with the same widths.
    QStringList families = {"Arial", "Liberation Sans"};
    for (const auto &[code, letters] : ownLetters) {
        if (code == languageCode)
            families += letters;
    }
    for (const auto &[code, letters] : ownLetters) // names of patterns, people and other languages
        families += letters;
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
