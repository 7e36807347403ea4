#include "api/address/RequestPath.h"
#include "api/address/ApiPath.h"

#include <gtest/gtest.h>

TEST(RequestPath, CarriesItsQueryInOrder)
{
    const std::pair<Query, const char *> cases[] = {
        {{}, "/api/credit/transactions"},
        {{{"page", 2}, {"after", {}}, {"pageSize", 20}}, "/api/credit/transactions?page=2&pageSize=20"},
        {{{"mine", true}, {"word", "a b&c"}}, "/api/credit/transactions?mine=true&word=a%20b%26c"},
        {{{"word", "猫-_.!~*'()/+"}}, "/api/credit/transactions?word=%E7%8C%AB-_.!~*'()%2F%2B"},
    };
    for (const auto &[query, path] : cases)
        EXPECT_EQ(buildRequestPath(ApiPath::creditTransactions, query), path);
}
