/*
 * Checks how paths are put together from queries and ids, and that no text in them can change the
 * structure of the path.
 */
#include "api/address/RequestPath.h"
#include "api/address/ApiPath.h"
#include "api/client/ApiException.h"

#include <gtest/gtest.h>

TEST(RequestPath, CarriesItsQueryInOrder)
{
    // "after" has no value and is left out altogether.
    const std::pair<Query, const char *> cases[] = {
        {{}, "/api/credit/transactions"},
        {{{"page", 2}, {"after", {}}, {"pageSize", 20}}, "/api/credit/transactions?page=2&pageSize=20"},
        {{{"mine", true}, {"word", "a b&c"}}, "/api/credit/transactions?mine=true&word=a%20b%26c"},
        {{{"word", "猫-_.!~*'()/+"}}, "/api/credit/transactions?word=%E7%8C%AB-_.!~*'()%2F%2B"},
    };
    for (const auto &[query, path] : cases)
        EXPECT_EQ(buildRequestPath(ApiPath::creditTransactions, query), path);
}

TEST(RequestPath, KeepsIdsInTheirPlace)
{
    // Each * takes the next argument. The percent sign in "%2F" is escaped as well, so that
    // decoding once gives back the id.
    constexpr Endpoint<2> like{"/api/artwork/*/comments/*/like"};
    EXPECT_EQ(like.of({qint64(9007199254740993), "a/b?c=1#d%2F"}).path,
              "/api/artwork/9007199254740993/comments/a%2Fb%3Fc%3D1%23d%252F/like");
    // These would empty the segment or let it be resolved away, leading to another path.
    for (const char *id : {"", ".", ".."})
        EXPECT_THROW(like.of({1, id}), ApiException);
}
