#include "ListParts.h"

#include "patterns/colors/ColorUsage.h"

namespace {

struct Spelling {
    QRegularExpression written;
    QString meant;
};

/// \e{number} in the pattern is one that is no part of a code, and \e{end} where no word goes on.
Spelling spelling(QString written, const QString &meant)
{
    written.replace("<beads>",
                    "(?:[颗顆粒个個枚入개알]|เม็ด|ชิ้น|(?:pcs?|pieces|beads?|count|ct|units?|er|stück|stk|perlen|perles?|"
                    "pièces?|perline|pezzi|pz|cuentas|piezas|unidades|uds?|contas|peças|butir|biji|manik|hạt|viên|шт|"
                    "бусин)<end>)");
    written.replace("<packs>",
                    "(?:[包袋盒봉팩]|パック|ถุง|ซอง|แพ็ค|(?:packs?|bags?|beutel|tüten?|packung(?:en)?|sachets?|paquets?|"
                    "bolsas?|paquetes?|pacotes?|sacchett[oi]|bustin[ae]|confezion[ei]|bungkus|kantong|túi|gói|"
                    "(?:уп|пакет)[а-я]*)<end>)");
    written.replace("<number>", R"((?<![a-z\d._—-])(\d+))").replace("<end>", "(?![a-z0-9])");
    return {QRegularExpression(written, QRegularExpression::CaseInsensitiveOption), meant};
}

/// What people write in many ways, and how it is read: "#" is a colour, "?" a number of something else than beads,
/// "2?" one of packs, "500<" one that surely counts beads, "500<<" one of those in each bag, and "2>" one that belongs
/// to the code behind it. Each goes on with what those before it have left.
QList<Spelling> makeSpellings()
{
    QList<Spelling> all{
        spelling(R"([?<>]|\.{2,})", " "),
        spelling(R"((?<=[\p{Han}\p{Hiragana}\p{Katakana}])(?=[a-z]))", " "),
        // "#FAF4C8", "00a86b"
        spelling(R"(#[0-9a-f]{6}<end>|(?<![a-z0-9._-])(?:f{6}|(?=\d*[a-f])(?=[a-f]*\d)[0-9a-f]{6})<end>)", " # "),
        // "#1001", "2026-03-01", "1.3.26", "12:30", but not "7:33" alone
        spelling(R"([#№]\s?\d+)", " "),
        spelling(R"((?<!\d)(?:\d{4}[-/.年]\d\d?[-/.月]\d\d?日?|\d\d?[./]\d\d?[./]\d{2,4}(?!\d)))", " "),
        spelling(R"((?<![a-z\d])(?!^\d+:\d+$)\d\d?:\d\d(?::\d\d)?(?!\d))", " "),
        // "1.000", "1,000", "1'000" and "1 000" with a fixed blank, also in "x1,000", but not "A01,500,100"
        spelling(
            R"((?:(?<![a-z\d.,_—-])|(?<=^x|[\s\d]x|\s[-–]))(\d{1,3})[.,'’\x{A0}](\d{3})(?:[.,'’\x{A0}](\d{3}))?(?!\d))",
            R"(\1\2\3)"),
        spelling(R"((?<!,)<number>[.,]0+(?!\d))", R"(\1)"),
        // "3,99 €", "2.6mm", "10 g", "¥12"
        spelling(R"(<number>(?:[.,]\d+)?\s?(?:[€%元円块斤克]|毫米|(?:eur|euro|usd|chf|rmb|руб|mm|cm|kg|g|ml)<end>))",
                 " "),
        spelling(R"((?:[¥$£€]|(?<![a-z])(?:eur|usd|chf|rmb))\s?\d+(?:[.,]\d+)?)", " "),
        spelling(R"((?<!,)<number>[.,]\d+)", " ? "),
        // "C03,1.5"
        spelling(R"(<number>\.0{1,2}(?!\d))", R"(\1)"),
        spelling(R"(<number>\.\d+)", " ? "),
    };
    // "一千", "2百", "2k"
    const QString digits = QStringLiteral("零一二三四五六七八九");
    for (int digit = 1; digit < digits.size(); ++digit)
        all += spelling(QString("%1(?=[百千万](?![%2]))").arg(digits[digit]).arg(digits), QString(" %1").arg(digit));
    all += {
        spelling("两(?=[百千万])", " 2"),
        spelling(R"(<number>\s?百)", R"(\100)"),
        spelling(R"(<number>\s?(?:千|k<end>))", R"(\1000)"),
        spelling(R"(<number>\s?[万萬])", R"(\10000)"),
        // "2 packs / 2000 beads"
        spelling(R"(<number>\s?[\p{L}\p{M}]{1,20}+\.? ?/ ?(?=\d))", " "),
        // "bag of 1000", "1000粒/包", "1000 per bag", "500颗", "500 pcs", "2 bags"
        spelling(R"((<packs>\s(?:of|à|de|mit|con|zu|da|com|isi|по)\s|每<packs>\s?|(?:túi|gói)\s)<number>)",
                 R"(\1\2<< )"),
        spelling(R"(<number>\s?(?:<beads>?\s?(?:[/每]|per|pro|je|par|por)\s?<packs>|(?:pack|bag) size))", R"(\1<< )"),
        spelling(R"(<number>\s?<beads>)", R"(\1< )"),
        spelling(R"(<number>\s?<packs>)", R"(\1? )"),
        // "2x1000", "1000 pcs x 2"
        spelling(R"(<number>(\??)\s?[x×*]\s?(\d{3,})<end><?)", R"(\1\2 \3<< )"),
        spelling(R"(<number>(?<=\d{3})<{0,2}\s*[x×*]\s?(\d\d?)<end>)", R"(\1<< \2 )"),
        spelling(R"(<number>[a-z]{2,}<end>)", R"(\1 )"),
        // "A01x500", "x500", "2x A01", but not "x9: 5"
        spelling(R"((?<=[a-z]\d|[a-z]\d\d|[a-z]\d\d\d)x(?=\d+<end>))", " "),
        spelling(R"((?<![a-z0-9._-])(?-i:x)\s?(?=\d+<end>(?!\s*[:=,×x*]?\s*\d)))", " "),
        spelling(R"(<number>\s?[x×*](?=\s*(?:[^\s\d]|$)))", R"(\1> )"),
    };
    return all;
}

QString tidied(QString text)
{
    for (QChar &letter : text) {
        if (letter == u'，')
            letter = u'、'; // it never stands within a number
        else if (letter >= u'！' && letter <= u'～')
            letter = QChar(letter.unicode() - u'！' + u'!');
        else if (letter == u'\u202F' || letter == u'\u2009')
            letter = u'\u00A0';
    }
    static const QList<Spelling> spellings = makeSpellings();
    for (const auto &[written, meant] : spellings)
        text.replace(written, meant);
    return text;
}

} // namespace

ListParts::ListParts(const QList<BeadItem> &beads)
    : m_codes(beads)
{
    static const QRegularExpression plain("^[A-Za-z0-9._-]*[0-9][A-Za-z0-9._-]*$");
    QStringList own;
    for (const BeadItem &bead : beads) {
        const bool isPlain = plain.match(bead.code).hasMatch();
        if (bead.code.trimmed().isEmpty() || (isPlain && !isHexColorText(bead.code)))
            continue;
        own += QRegularExpression::escape(bead.code.simplified());
        m_hasWordyCodes |= !isPlain;
    }
    std::ranges::sort(own, std::greater(), &QString::size); // "Light Red" goes before "Light"
    m_ownCode = QRegularExpression(R"((?<!\p{L}|#|\d(?=\d))(?:)" + (own + QStringList("(?!)")).join('|')
                                       + R"()(?!\p{L}|(?<=\d)\d))",
                                   QRegularExpression::CaseInsensitiveOption);
}

void ListParts::findFit(ListPart &code) const
{
    static const QRegularExpression separator("[._-]");
    static const QRegularExpression letter("[A-Za-z]");
    if (m_codes.find(code.text)) {
        code.fit = ListPart::known;
        return;
    }
    QStringList pieces = code.text.split(separator);
    pieces.removeIf([this](const QString &piece) { return !piece.contains(letter) || !m_codes.find(piece); });
    if (pieces.size() == 1) {
        code.fit = ListPart::within;
        code.text = pieces.first();
    }
}

void ListParts::addPlainParts(const QString &text, QList<ListPart> &parts, int &clause) const
{
    static const QRegularExpression part(
        R"((?<code>(?<![A-Za-z0-9._—-])(?=[A-Za-z._-]*\d)(?=[\d._]*[A-Za-z-])[A-Za-z0-9]+(?:[._-][A-Za-z0-9]+)*))"
        R"(|(?<number>(?<![A-Za-z0-9._—-])\d+)(?:(?<before>>)|(?<beads><(?<bag><)?)|(?<packs>\?))?)"
        R"(|(?<other>\?)|(?<color>#)|(?<comma>[,、;/|]))"
        R"(|(?<words>\p{L}[\p{L}\p{M}'’]*(?: (?![A-Za-z._-]*\d)\p{L}[\p{L}\p{M}'’]*)*))");
    for (auto matches = part.globalMatch(tidied(text)); matches.hasNext();) {
        const QRegularExpressionMatch match = matches.next();
        if (match.hasCaptured("comma")) {
            ++clause;
            continue;
        }
        const auto kind = match.hasCaptured("code") ? ListPart::code
            : match.hasCaptured("packs")            ? ListPart::otherNumber
            : match.hasCaptured("number")           ? ListPart::number
            : match.hasCaptured("other")            ? ListPart::otherNumber
            : match.hasCaptured("color")            ? ListPart::color
                                                    : ListPart::words;
        parts += {.kind = kind,
                  .text = match.hasCaptured("number") ? match.captured("number") : match.captured(),
                  .isBefore = match.hasCaptured("before"),
                  .isOfBeads = match.hasCaptured("beads"),
                  .isOfBag = match.hasCaptured("bag"),
                  .clause = clause};
        if (kind == ListPart::code)
            findFit(parts.last());
    }
}

QList<ListPart> ListParts::partsOf(const QString &cell, int column) const
{
    QList<ListPart> parts;
    int clause = 0;
    qsizetype end = 0;
    for (auto codes = m_ownCode.globalMatch(cell); codes.hasNext();) {
        const QRegularExpressionMatch match = codes.next();
        addPlainParts(cell.mid(end, match.capturedStart() - end), parts, clause);
        parts += {.kind = ListPart::code, .text = match.captured(), .fit = ListPart::known, .clause = clause};
        end = match.capturedEnd();
    }
    addPlainParts(cell.mid(end), parts, clause);
    for (ListPart &part : parts)
        part.column = column;
    return parts;
}
