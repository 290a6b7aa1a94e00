namespace Talmoria;

/// <summary>The places of the boosters in the wallet.</summary>
public enum BOOST_TYPE
{
    BOOST1,
    BOOST2,
    BOOST3,
    BOOST4,
    BOOST5,
    BOOST6,
    BOOST7,
    BOOST8,
    BOOST9,
    BOOST10,
    BOOST11,
    BOOST12,
    BOOST26,
}
